import { lastBase, seenBase } from '../core/mix';
import type { Class } from '../core/sdk-object';
import type { CommandBase } from './command-base';
import type { CommandContext } from './host';

/**
 * The base of a command that needs something of the host:
 * `class AddOverlayTool extends takes(DrawTool, 'viewFacade') {}`. It has those members of the context
 * from `onCreate` on.
 */
/* @__NO_SIDE_EFFECTS__ */
export function takes<
  Base extends abstract new (
    ...options: never[]
  ) => CommandBase,
  Name extends keyof CommandContext,
>(
  Base: Base,
  ...names: Name[]
): new (
  ...options: ConstructorParameters<Base>
) => InstanceType<Base> & Pick<CommandContext, Name> {
  const Command = Base as unknown as Class<CommandBase>;
  class Taking extends Command {
    static readonly [lastBase] = seenBase(Command);

    override onCreate(context: CommandContext) {
      super.onCreate(context);
      const members = this as unknown as CommandContext;
      for (const name of names) members[name] = context[name];
    }
  }
  return Taking as never;
}
