import type orvo from 'orvo';
import type { MarkerSymbol } from 'orvo/classes';
import { bridge } from 'platform';
import type { FloorDevice } from '../services/index.ts';
import type { Place } from './floorMap.ts';
import { lateCode } from './lateCode.ts';
import { loadPicture } from './picture.ts';

type Sdk = typeof orvo;

/** The GIS SDK, which the package has as a module of its own. */
export async function loadSdk(): Promise<Sdk | undefined> {
  const address = bridge.resolve('widget://script/new_gis/orvo.js');
  return (await lateCode(() => import(/* @vite-ignore */ address)))?.default;
}

/** Map units to a pixel of a plan picture. */
const UNITS_PER_PIXEL = 1000;

const cross = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="36" height="36" stroke="red" stroke-width="2"><circle cx="18" cy="18" r="17" fill="white"/><path d="M18 4v28M4 18h28"/></svg>',
)}`;

/** A floor's plan on the map of the GIS SDK, with the marked point and the floor's devices above it. */
export class PlanMap {
  private readonly map;
  private readonly point;
  private readonly devices;
  private width = Number.NaN;
  private height = Number.NaN;

  constructor(
    private readonly sdk: Sdk,
    target: HTMLElement,
    onTap: (place: Place, device: () => FloorDevice | undefined) => void,
  ) {
    const { lys, maps } = sdk;
    const opening = { center: [0, 0], level: 19, minZoom: 1, maxZoom: 24, projection: 'EPSG:3857' };
    this.map = new maps.Map({ defaultExtent: opening });
    this.point = new lys.ElementLayer({ zIndex: 99 });
    this.devices = new lys.ElementLayer({ zIndex: 99 });
    this.map.init({ targetId: target.id });
    this.map.setViewSize(target.clientWidth, target.clientHeight);
    this.map.on(
      'click',
      (_button, _shift, screenX: number, screenY: number, x: number, y: number) =>
        onTap([x, y], () => this.deviceAt(screenX, screenY)),
    );
  }

  /** Lays a plan with its lower left corner at the origin, and shows it. Gives whether it has come. */
  async showPicture(address: string) {
    const picture = await loadPicture(address);
    if (picture) this.lay(address, picture);
    return Boolean(picture);
  }

  private lay(url: string, { naturalWidth, naturalHeight }: HTMLImageElement) {
    const { geom, lys } = this.sdk;
    this.width = naturalWidth * UNITS_PER_PIXEL;
    this.height = naturalHeight * UNITS_PER_PIXEL;
    const extent = [0, 0, this.width, this.height];
    const picture = { imageType: 702, url, extent, crossOrigin: 'anonymous', zIndex: 98 };
    this.map.addLayer(new lys.ImageLayer(picture));
    this.map.addLayer(this.point);
    this.map.addLayer(this.devices);
    this.map.pan(new geom.Envelope({ minx: 0, miny: 0, maxx: this.width, maxy: this.height }));
    this.map.setCenter({ x: this.width / 2, y: this.height / 2 });
  }

  /** Whether a place lies on the plan, its edges included. */
  covers([x, y]: Place): boolean {
    return x >= 0 && x <= this.width && y >= 0 && y <= this.height;
  }

  mark(place: Place) {
    this.point.clear();
    const size = { width: 36, height: 36, offsetX: 18, offsetY: 18 };
    const symbol = new this.sdk.syms.Picturemarkersymbol({ source: cross, ...size });
    this.point.add(this.elementAt(place, symbol));
  }

  /** @param icon a PNG picture as Base64; without one, the device is a dot */
  addDevice(device: FloorDevice, place: Place, icon?: string) {
    const { sfs, syms } = this.sdk;
    const size = { width: 15, height: 20, offsetX: 0, offsetY: 0 };
    const symbol = icon
      ? new syms.Picturemarkersymbol({ source: `data:image/png;base64,${icon}`, ...size })
      : new sfs.SimpleMarkerSymbol({ size: 6, fillColor: sfs.Color.fromHex('#1769d2') });
    this.devices.add(this.elementAt(place, symbol, device));
  }

  private elementAt([x, y]: Place, symbol: MarkerSymbol, tag?: FloorDevice) {
    const { ele, geom } = this.sdk;
    const spatialReference = geom.SpatialReference.EPSG3857;
    return new ele.Element({ geometry: new geom.Point({ x, y, spatialReference }), symbol, tag });
  }

  private deviceAt(x: number, y: number) {
    const element = this.devices.hitTest(x, y)?.element as { tag?: FloorDevice } | undefined;
    return element?.tag;
  }
}
