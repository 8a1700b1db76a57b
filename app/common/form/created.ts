import { bridge } from 'platform';
import { tellLater } from '../call.ts';

/**
 * The service created something without handing it over: back to the list beneath, which asks again, so
 * that the installer can pick it there.
 */
export function pickCreated(message: string) {
  bridge.closeWindow();
  tellLater(true, message);
}
