import type { Element } from '../../elements/element';
import type { Polyline } from '../../geometry/lines/polyline';
import { Point } from '../../geometry/point';
import { removeItem } from '../../geometry/point-list';
import type { BaseSymbol } from '../../symbols/symbol';
import { type Device, type IDeviceProvider, IDeviceTrackor } from './device';
import { type Layer, marker, moveMarker, track } from './markers';

interface Options {
  deviceProviderMock?: IDeviceProvider;
  layer?: Layer;
  /** the line that a device leaves behind */
  trackSymbol?: BaseSymbol;
  /** the system in which the provider's places lie */
  srid?: number;
  /** milliseconds between two looks at where the devices are; a second when it is absent */
  interval?: number;
}

type Drawn = Pick<Device, 'locationEle' | 'trackLineEle'>;

/** Follows devices on the map, for as long as the page lives. */
export class DeviceTrackor extends IDeviceTrackor {
  devices: Device[] = [];
  /** Hosts know it by this name, whatever it asks. */
  deviceProviderMock: IDeviceProvider;
  layer: Layer;
  trackSymbol?: BaseSymbol;
  srid?: number;
  interval: number;
  timer: ReturnType<typeof setInterval>;
  /** Its own markers and lines: whoever else follows a device sets others on it. */
  private readonly drawn = new WeakMap<Device, Drawn>();

  constructor(options?: Options) {
    super(options);
    this.deviceProviderMock = options?.deviceProviderMock as IDeviceProvider;
    this.layer = options?.layer as Layer;
    this.trackSymbol = options?.trackSymbol;
    this.srid = options?.srid;
    this.interval = options?.interval ?? 1000;
    this.timer = setInterval(() => this.do(), this.interval);
  }

  /** Begins anew with a device that it follows already. */
  startTrack(device: Device) {
    this.stopDevice(device);
    this.devices.push(device);
    device.locationEle = this.createLocationEle(device);
    device.trackLineEle = this.createTrackEle(device);
    this.layer.add(device.locationEle);
    this.layer.add(device.trackLineEle);
    const { locationEle, trackLineEle } = device;
    this.drawn.set(device, { locationEle, trackLineEle });
  }

  do() {
    for (const device of this.devices) this.track(device);
  }

  /** Looks where the device is now. One whose place isn't known stays where it was. */
  track(device: Device) {
    const found = this.deviceProviderMock.position(device.id);
    if (!found) return;
    const { x, y } = found;
    Object.assign(device, { x, y });
    const { locationEle, trackLineEle } = this.drawnFor(device);
    moveMarker(locationEle!, found, this.layer);
    (trackLineEle!.geometry as Polyline).addPoint(new Point({ x, y }));
    this.layer.update(trackLineEle!, false);
  }

  stopAll() {
    for (const device of this.devices) this.erase(device);
    this.devices = [];
  }

  stopDevice(device: Device) {
    if (!this.devices.includes(device)) return;
    removeItem(this.devices, device);
    this.erase(device);
  }

  private erase(device: Device) {
    const { locationEle, trackLineEle } = this.drawnFor(device);
    this.layer.remove(locationEle!);
    this.layer.remove(trackLineEle!);
  }

  /** A host's own `startTrack` leaves them on the device alone. */
  private drawnFor(device: Device): Drawn {
    return this.drawn.get(device) ?? device;
  }

  createLocationEle(device: Device): Element {
    return marker(device, device.onlineSymbol);
  }

  createTrackEle(device: Device): Element {
    return track([device], this.trackSymbol, this.srid);
  }
}
