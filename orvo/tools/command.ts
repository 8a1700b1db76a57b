import { optional, own, record } from '../core/record';
import { CommandBase } from './command-base';
import type { CommandContext, LogWriter, Question } from './host';

/** One for all commands: the context that was handed out last. */
let host: Partial<CommandContext> = {};

/** An entry of the host's tool bar, run under its `id`. */
export class Command extends record(CommandBase, {
  /** The answer of `isEnabled`: true says that the command is not available. */
  enabled: own(() => false),
  checked: own(() => false),
  id: optional<string>(),
}) {
  override onCreate(context: CommandContext) {
    host = context;
  }

  override isEnabled(): boolean | undefined {
    return this.enabled;
  }

  override isChecked(): boolean | undefined {
    return this.checked;
  }

  localize(text: string): string {
    return host.localize?.localization(text) ?? text;
  }

  get log(): LogWriter | undefined {
    return host.logwriter;
  }

  /** Runs another command by its name; one that the host hasn't registered is left out. */
  activeCommand(name: string, arg?: unknown) {
    host.commandNotify?.activeCommand(name, arg);
  }

  /** Asks the user. The answer's `result` comes when the user agrees. */
  messageBox(text: string, second?: unknown, third?: unknown): Question {
    return host.messagebox!.show(text, second, third);
  }

  /** Tells the host that layers or the selection have changed. */
  notify() {
    host.commandNotify?.notify();
  }
}
