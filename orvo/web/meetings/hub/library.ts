import { takeBack } from './lent-jquery';
import 'signalr';

/** Connects to the hubs of a server. This module is large: import it when a meeting begins. */
export const { hubConnection } = takeBack();
