import 'ol/ol.css';
import { defaults as usualControls } from 'ol/control/defaults.js';
import { type Extent, getCenter } from 'ol/extent.js';
import Feature from 'ol/Feature.js';
import Point from 'ol/geom/Point.js';
import { defaults as usualGestures } from 'ol/interaction/defaults.js';
import ImageLayer from 'ol/layer/Image.js';
import VectorLayer from 'ol/layer/Vector.js';
import OlMap from 'ol/Map.js';
import type MapBrowserEvent from 'ol/MapBrowserEvent.js';
import ImageSource from 'ol/source/Image.js';
import ImageWMS from 'ol/source/ImageWMS.js';
import VectorSource from 'ol/source/Vector.js';
import type Style from 'ol/style/Style.js';
import View from 'ol/View.js';
import { PATIENCE } from '../common/helpers/pictures.ts';
import { literal } from '../common/helpers/text.ts';
import { mapServer } from '../common/settings.ts';
import { cross } from './marks.ts';
import { loadPicture } from './picture.ts';

/** A place in the map's units. */
export type Place = [x: number, y: number];

/** Map units to a pixel of a picture. */
const UNITS_PER_PIXEL = 1000;
const LEAST_ZOOM = 1;

/**
 * The map of a floor or of a unit's grounds: below the picture or the indoor map, then the floor's
 * devices, then the point that the installer marks.
 */
export class FloorMap<Device> {
  private readonly ground = new ImageLayer<ImageSource>();
  private readonly devices = new VectorSource({ wrapX: false });
  private readonly point = new VectorSource({ wrapX: false });
  private readonly deviceLayer = movingLayer(this.devices);
  // A picture can be wider than the world, so the view isn't held inside it.
  private readonly view = new View({
    projection: 'EPSG:3857',
    center: [13055283.9082247, 3710390.18843285],
    zoom: 18,
    minZoom: LEAST_ZOOM,
    maxZoom: 24,
    enableRotation: false,
    multiWorld: true,
  });
  private readonly map: OlMap;

  constructor(
    target: HTMLElement,
    onTap: (place: Place, device: () => Device | undefined) => void,
  ) {
    this.map = new OlMap({
      target,
      pixelRatio: 1,
      controls: usualControls({
        rotate: false,
        zoomOptions: { zoomInTipLabel: '放大', zoomOutTipLabel: '缩小' },
      }),
      interactions: usualGestures({ altShiftDragRotate: false, pinchRotate: false }),
      layers: [this.ground, this.deviceLayer, movingLayer(this.point, cross)],
      view: this.view,
    });
    this.map.on('click', ({ coordinate, pixel }: MapBrowserEvent) =>
      onTap(coordinate as Place, () => this.deviceAt(pixel)),
    );
  }

  /** Lays a picture with its lower left corner at the origin. Gives whether it shows. */
  async showPicture(address: string) {
    const picture = await loadPicture(address);
    if (picture) this.lay(picture);
    return Boolean(picture);
  }

  private lay(picture: HTMLImageElement) {
    const { naturalWidth, naturalHeight } = picture;
    const extent = [0, 0, naturalWidth * UNITS_PER_PIXEL, naturalHeight * UNITS_PER_PIXEL];
    const image = { image: picture, extent, resolution: UNITS_PER_PIXEL, pixelRatio: 1 };
    this.ground.setSource(new ImageSource({ loader: async () => image }));
    this.fit(extent);
  }

  /**
   * Draws a floor of the indoor map; without an admin code, whatever has the floor's id. Gives whether it
   * shows; a map server that is silent counts as failed after a while.
   */
  showIndoorMap(floorId: string, adminCode?: string): Promise<boolean> {
    const filter = [`floor_id = ${literal(floorId)}`];
    if (adminCode) filter.push(`admincode = ${literal(adminCode)}`);
    const params = {
      LAYERS: 'QZ:v_indoorarea_lyr_bd09mc',
      STYLES: '02_indoorgis',
      CQL_FILTER: filter.join(' AND '),
    };
    const source = new ImageWMS({ url: `${mapServer}/geoserver/QZ/wms`, params, ratio: 1 });
    this.ground.setSource(source);
    // Drawing asks for the picture, and a phone that was put away for a moment draws nothing by itself.
    if (document.hidden) this.map.renderSync();
    return new Promise(resolve => {
      source.once('imageloadend', () => resolve(true));
      source.once('imageloaderror', () => resolve(false));
      setTimeout(resolve, PATIENCE, false);
    });
  }

  /** Shows an extent at the nearest whole zoom level. */
  fit(extent: Extent) {
    const resolution = this.view.getResolutionForExtent(extent, this.map.getSize());
    const zoom = this.view.getZoomForResolution(resolution) ?? LEAST_ZOOM;
    // What is wider than the world only shows whole from farther away than the world does.
    const whole = zoom < LEAST_ZOOM ? Math.floor(zoom) : Math.round(zoom);
    this.view.setMinZoom(Math.min(whole, LEAST_ZOOM));
    this.view.setCenter(getCenter(extent));
    this.view.setZoom(whole);
  }

  mark(place: Place) {
    this.point.clear();
    this.point.addFeature(new Feature(new Point(place)));
  }

  addDevice(device: Device, place: Place, icon: Style) {
    const feature = new Feature({ geometry: new Point(place), device });
    feature.setStyle(icon);
    this.devices.addFeature(feature);
  }

  private deviceAt(pixel: number[]): Device | undefined {
    return this.map.forEachFeatureAtPixel(pixel, feature => feature.get('device'), {
      layerFilter: layer => layer === this.deviceLayer,
      checkWrapped: false,
    });
  }
}

/** Its features are few: they are drawn anew in each frame, so that they keep their size and place. */
const movingLayer = (source: VectorSource, style?: Style[]) =>
  new VectorLayer({ source, style, updateWhileAnimating: true, updateWhileInteracting: true });
