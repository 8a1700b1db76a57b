import { Command } from '../command';

/** Runs several commands one after the other. */
export class CompositeCommand extends Command {
  override onClick(names: string[]) {
    for (const name of names) this.activeCommand(name);
  }
}
