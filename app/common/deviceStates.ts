export interface DeviceState {
  label: string;
  colour: string;
}

export const ONLINE = '1';
export const OFFLINE = '2';
export const FIRE = '4';

/** By the text that heartbeats carry. */
export const deviceStates = new Map<unknown, DeviceState>([
  [ONLINE, { label: '在线', colour: '#34a93e' }],
  [OFFLINE, { label: '离线', colour: '#999999' }],
  ['3', { label: '故障', colour: '#fe8a01' }],
  [FIRE, { label: '火警', colour: '#f1483c' }],
]);
