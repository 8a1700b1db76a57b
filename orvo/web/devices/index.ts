/** Devices that move: their places on the map, as they change and played back. */

export * from './device';
export { DevicePlayer } from './device-player';
export { DeviceProvider } from './device-provider';
export { DeviceTrackor } from './device-trackor';
