import { SdkObject } from '../core/sdk-object';
import type { Pointer } from '../map/i-map';
import type { CommandContext } from './host';

/** What a host's tool bar asks of a command. */
export class CommandBase extends SdkObject {
  /** Hands over what the host offers, once, before anything else. */
  onCreate(_context: CommandContext) {}

  onClick(_arg?: unknown) {}

  /** Whether the command is NOT available: the host greys it out. */
  isEnabled(): boolean | undefined {
    return undefined;
  }

  isChecked(): boolean | undefined {
    return undefined;
  }
}

/** What a map asks of its current tool. */
export class ToolBase extends CommandBase {
  onMouseDown(..._pointer: Pointer) {}

  onMouseUp(..._pointer: Pointer) {}

  onMouseMove(..._pointer: Pointer) {}

  onMouseClick(..._pointer: Pointer) {}

  onDblclick(..._pointer: Pointer) {}

  onKeyDown(_keyCode: number, _shift: boolean) {}

  onKeyUp(_keyCode: number, _shift: boolean) {}

  /** Another tool is about to take its place. */
  deactivate() {}
}
