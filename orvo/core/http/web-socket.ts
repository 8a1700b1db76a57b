import { SdkObject } from '../sdk-object';

/** Names the operations of a web socket that a host may supply. */
export class WebSocket extends SdkObject {
  open() {}
  close() {}
  send(_data: unknown) {}
  onOpen(_event: unknown) {}
  onMessage(_event: unknown) {}
  onClose(_event: unknown) {}
  onError(_event: unknown) {}
}
