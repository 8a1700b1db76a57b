import { interfaceOf } from '../../core/interface-of';
import { optional, record } from '../../core/record';
import { SdkObject } from '../../core/sdk-object';
import type { Element } from '../../elements/element';
import type { BaseSymbol } from '../../symbols/symbol';

/** Something that tells where it is. Its place is in the units of the map. */
export class Device extends record({
  id: optional<string | number>(),
  name: optional<string>(),
  online: optional<boolean>(),
  x: optional<number>(),
  y: optional<number>(),
  /** draws the device on the map, whether it is online or not */
  onlineSymbol: optional<BaseSymbol>(),
  offlineSymbol: optional<BaseSymbol>(),
  tag: optional<string>(),
}) {
  /** The marker and the line that follow the device; whoever follows it sets them. */
  declare locationEle?: Element;
  declare trackLineEle?: Element;
}

/** Where a device was. */
export class DevicePosition extends record({
  date: optional<string>(),
  x: optional<number>(),
  y: optional<number>(),
}) {}

/** Knows the devices and where they are. Hosts supply one that asks their service. */
export class IDeviceProvider extends SdkObject {
  list(): Device[] | undefined {
    return undefined;
  }

  historyPos(_device?: unknown, _date?: string, _end?: unknown): DevicePosition[] | undefined {
    return undefined;
  }

  /** The device at its current place. */
  position(_id?: Device['id']): Device | null | undefined {
    return undefined;
  }
}

export class IDevicePlayer extends interfaceOf('play', 'isPlaying') {}
export class IDeviceTrackor extends interfaceOf('startTrack', 'stopAll', 'stopDevice') {}
