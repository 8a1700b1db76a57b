/*
 * Exports `hubConnection` from the lent jQuery, which must be imported before signalr.
 */
import { takeBack } from './lent-jquery';
import 'signalr';

export const { hubConnection } = takeBack();
