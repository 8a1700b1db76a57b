import { bridge } from 'platform';
import { sendEvent } from '../../contracts/index.ts';
import { succeed } from '../feedback.ts';

/**
 * The service created something without handing it over: back to the list beneath, which asks again, so
 * that the installer can pick it there.
 */
export function pickCreated(message: string) {
  succeed(message || '提交成功');
  sendEvent('taken');
  bridge.closeWindow();
}
