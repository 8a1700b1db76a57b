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

  constructor(options?: Options) {
    super(options);
    this.deviceProviderMock = options?.deviceProviderMock as IDeviceProvider;
    this.layer = options?.layer as Layer;
    this.trackSymbol = options?.trackSymbol;
    this.srid = options?.srid;
    this.interval = options?.interval ?? 1000;
    this.timer = setInterval(() => this.do(), this.interval);
  }

  startTrack(device: Device) {
    this.devices.push(device);
    device.locationEle = this.createLocationEle(device);
    device.trackLineEle = this.createTrackEle(device);
    this.layer.add(device.locationEle);
    this.layer.add(device.trackLineEle);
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
    moveMarker(device.locationEle!, found, this.layer);
    (device.trackLineEle!.geometry as Polyline).addPoint(new Point({ x, y }));
    this.layer.update(device.trackLineEle!, false);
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

  private erase({ locationEle, trackLineEle }: Device) {
    this.layer.remove(locationEle!);
    this.layer.remove(trackLineEle!);
  }

  createLocationEle(device: Device): Element {
    return marker(device, device.onlineSymbol);
  }

  createTrackEle(device: Device): Element {
    return track([device], this.trackSymbol, this.srid);
  }
}
