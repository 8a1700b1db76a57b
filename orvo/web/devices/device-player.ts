import type { Element } from '../../elements/element';
import type { BaseSymbol } from '../../symbols/symbol';
import { type Device, type DevicePosition, IDevicePlayer } from './device';
import { type Layer, marker, moveMarker, page, track } from './markers';

/** Moves a device from one recorded place to the next, at even intervals. */
class Playback {
  timer?: ReturnType<typeof setInterval>;
  index = 0;
  count: number;
  isPause = false;
  /** Its own: the device may be played again meanwhile, and gets another. */
  private readonly marker: Element;

  constructor(
    readonly device: Device,
    private readonly positions: DevicePosition[],
    private readonly interval: number,
    private readonly player: DevicePlayer,
  ) {
    this.count = positions.length;
    this.marker = device.locationEle!;
  }

  play() {
    this.timer = setInterval(() => this.step(), this.interval);
  }

  private step() {
    if (this.isPause) return;
    if (this.index >= this.count) return this.stop();
    this.player.update(this.device, this.positions[this.index++]!, this.marker);
  }

  pause() {
    this.isPause = true;
  }

  continue() {
    this.isPause = false;
  }

  stop() {
    this.index = 0;
    clearInterval(this.timer);
    this.player.playing = false;
  }
}

/** Plays back where a device has been. */
export class DevicePlayer extends IDevicePlayer {
  /** What plays at the moment; it can be paused and stopped. */
  animater?: Playback;
  layer: Layer;
  trackSymbol?: BaseSymbol;
  map = page.map;
  playing = false;

  /** @param options `trackSymbol`: the line of the way */
  constructor(options?: { layer?: Layer; trackSymbol?: BaseSymbol }) {
    super(options);
    this.layer = options?.layer as Layer;
    this.trackSymbol = options?.trackSymbol;
  }

  /**
   * Draws the whole way at once, and lets the device travel along it.
   * @param duration milliseconds
   */
  play(device: Device, duration: number, positions: DevicePosition[]) {
    if (positions.length === 0) return;
    this.createPlayDevice(device, positions);
    this.playing = true;
    const interval = this.calcInterval(duration, positions);
    this.animater = new Playback(device, positions, interval, this);
    this.animater.play();
  }

  isPlaying(): boolean {
    return this.playing;
  }

  calcInterval(duration: number, positions: DevicePosition[]): number {
    return duration / positions.length;
  }

  createPlayDevice(device: Device, positions: DevicePosition[]) {
    device.locationEle = this.createLocationEle(device, positions);
    device.trackLineEle = this.createTrackEle(device, positions);
    this.layer.add(device.locationEle);
    this.layer.add(device.trackLineEle);
  }

  update(device: Device, position: DevicePosition, marker = device.locationEle!) {
    moveMarker(marker, position, this.layer);
  }

  createLocationEle(device: Device, [first]: DevicePosition[]): Element {
    return marker(first!, device.onlineSymbol);
  }

  createTrackEle(_device: Device, positions: DevicePosition[]): Element {
    const srid = this.map?.spatialReference;
    const element = track(positions, this.trackSymbol, srid);
    element.geometry!.setSpatialReference(srid);
    return element;
  }
}
