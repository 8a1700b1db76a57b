import { SdkObject } from '../core/sdk-object';
import type { CommandBase } from './command-base';
import type { CommandContext } from './host';

type Registered = CommandBase & { id?: string };

/** The commands of a host by their names, in the order of registration. */
export class CommandManager extends SdkObject {
  commands = new Map<string, Registered>();

  /** Takes the place of a command of the same name. */
  add(command?: Registered | null) {
    if (command?.id) this.commands.set(command.id, command);
  }

  getCount(): number {
    return this.commands.size;
  }

  getCommand(id: string): Registered | undefined {
    return this.commands.get(id);
  }

  /** The map itself, not a copy. */
  getCommands(): Map<string, Registered> {
    return this.commands;
  }

  remove(id: string) {
    this.commands.delete(id);
  }

  /** Hands all commands what the host offers; it may leave out what none of them needs. */
  onCreate(context: Partial<CommandContext>) {
    for (const command of this.commands.values()) command.onCreate(context as CommandContext);
  }
}
