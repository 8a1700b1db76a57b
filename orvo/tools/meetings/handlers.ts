import { addOperations } from '../../core/add-operations';
import { SdkObject } from '../../core/sdk-object';

type Operation = (...told: unknown[]) => void;

/** The base of what hands everything that it is told on to all who listen. */
/* @__NO_SIDE_EFFECTS__ */
function handsOn<Name extends string>(...names: Name[]) {
  class Handler extends SdkObject {
    /** Each has some of the operations. */
    handlers: Partial<Record<Name, Operation>>[] = [];

    addHandler(handler: Partial<Record<Name, Operation>>) {
      this.handlers.push(handler);
    }
  }
  for (const name of names) {
    addOperations(Handler, {
      [name](this: Handler, ...told: unknown[]) {
        for (const handler of this.handlers) handler[name]?.(...told);
      },
    });
  }
  return Handler as new () => Handler & Record<Name, Operation>;
}

/** Tells views of the messages of a meeting. */
export class MessageHandler extends handsOn(
  ...(['addTextMessage', 'addFileMessage', 'addUrlMessage', 'addImageMessage'] as const),
  ...(['addPlotMessage', 'addMapMessage', 'updateMapMessage'] as const),
  ...(['removePlotMessage', 'removeMapMessage', 'removeFileMessage'] as const),
) {}

/** Tells views who comes and goes, and what becomes of the connection. */
export class MeetingHandler extends handsOn(
  ...(['onJoinMember', 'onMemberOnline', 'onExitMember', 'onEndMeeting', 'onForceExit'] as const),
  ...(['onTransferChairman', 'onDisconnect', 'onReconnecting', 'onReconnect'] as const),
) {}
