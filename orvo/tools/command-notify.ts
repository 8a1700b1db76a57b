import { optional, record } from '../core/record';
import type { CommandManager } from './command-manager';
import type { Notifier } from './host';

/** Runs the commands of a manager by their names. */
export class CommandNotify
  extends record({ manager: optional<CommandManager>() })
  implements Notifier
{
  activeCommand(name: string, arg?: unknown) {
    this.manager?.getCommand(name)?.onClick(arg);
  }

  /** Asks every command for its state; hosts that show it have a notifier of their own. */
  notify() {
    for (const command of this.manager?.getCommands().values() ?? []) {
      command.isChecked();
      command.isEnabled();
    }
  }
}
