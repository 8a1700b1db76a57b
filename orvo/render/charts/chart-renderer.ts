import type EngineMap from 'ol/Map';
import Overlay from 'ol/Overlay';
import { geometryOf } from '../../features/row';
import type { MultiPolygon } from '../../geometry/areas/multi-polygon';
import type { Polygon } from '../../geometry/areas/polygon';
import type { Coordinates } from '../../geometry/coordinates';
import type { Geometry } from '../../geometry/geometry';
import type { Point } from '../../geometry/point';
import { centerOfRing, signedArea } from '../../geometry/point-list';
import type { SdkMap } from '../../map/map';
import { Color } from '../../symbols/color';
import { SimpleMarkerSymbol } from '../../symbols/markers';
import { SymbolToImage } from '../../symbols/symbol-to-image';
import { FeatureRenderer, type RenderedFeature } from '../feature-renderer';
import { Legend, LegendItem } from '../legend';
import { defaultColors } from './default-colors';
import type { StatChart } from './stat-chart';

interface Shown {
  element: Overlay;
  value: StatChart;
  feature?: object;
}

interface Options {
  /** Every feature's chart is a copy of it; its listeners hear of all. */
  chartTemplate?: StatChart;
  map?: SdkMap;
  /** Whether charts grow with the zoom level. */
  resize?: boolean;
}

/** Per cent of the chart's room for each zoom level. */
const GROWTH = 12;

/** Keeps the size that the chart has at first: what it grows to is a part of that. */
function roomFor(canvas: HTMLElement): HTMLElement {
  // A part of the map's size says nothing here: the charting library then draws 100 pixels.
  const sized = (length: string) => (length.endsWith('%') ? '100px' : length);
  const room = document.createElement('div');
  Object.assign(room.style, {
    width: sized(canvas.style.width),
    height: sized(canvas.style.height),
    // The middle stays on the place, also of a chart that is larger than its room.
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'center',
  });
  canvas.style.flex = 'none';
  room.append(canvas);
  return room;
}

const isPlace = (place?: Coordinates): place is Coordinates => !!place && !Number.isNaN(place.x);

/** Lines and boxes don't know their centre of gravity. */
function middleOf(geometry?: Geometry | null): Coordinates | undefined {
  let center = geometry?.getBaryCenter();
  if (center && !isPlace(center) && 'getParts' in geometry!) {
    center = centerOfLargest(geometry as Polygon);
  }
  if (isPlace(center)) return center;
  const box = geometry?.envelope();
  return box && box.minx <= box.maxx ? box.center() : undefined;
}

/** One ring without an area, such as a simplified islet, leaves the whole without a centre. */
function centerOfLargest(area: Polygon | MultiPolygon): Coordinates {
  const rings = area.getParts().flatMap(part => ('points' in part ? [part] : part.getParts()));
  const sizeOf = ({ points }: { points: Point[] }) => Math.abs(signedArea(points));
  const [largest] = rings.sort((a, b) => sizeOf(b) - sizeOf(a));
  return centerOfRing(largest?.points ?? []);
}

function fit(chart: StatChart, size: string) {
  Object.assign(chart.canvas.style, { width: size, height: size });
  chart.resize();
}

/** Puts a chart on the map over each feature. */
export class ChartRenderer extends FeatureRenderer {
  chartTemplate?: StatChart;
  map?: EngineMap;
  resize: boolean;
  charts: Shown[] = [];
  /** Draws the legend's pictures. */
  convertor = new SymbolToImage();
  /** Its zoom levels decide how large the charts are. */
  private readonly growsWith?: SdkMap;
  private readonly whenMoved = () => this.onExtentChanged(this.growsWith?.getZoomLevel() ?? 0);
  /** What the charts have grown to. */
  private size?: string;

  constructor(options: Options = {}) {
    super(options);
    const { chartTemplate, map, resize = false } = options;
    this.chartTemplate = chartTemplate;
    this.map = map?.map;
    this.resize = resize;
    if (resize) this.growsWith = map;
  }

  override canRender() {
    return false;
  }

  override createLegend(width?: number, height?: number) {
    const legend = new Legend();
    for (const { name, color } of this.legendEntries) {
      const marker = new SimpleMarkerSymbol({ fillColor: Color.fromHex(color) });
      const image = this.convertor.toImage(marker, width, height);
      legend.add(new LegendItem({ content: name, image }));
    }
    return legend;
  }

  /** All with a colour. */
  protected get legendEntries() {
    const entries = (this.charts[0]?.value ?? this.chartTemplate)?.getLegend() ?? [];
    return entries.map((entry, place) =>
      typeof entry === 'string'
        ? { name: entry, color: defaultColors[place % defaultColors.length] }
        : entry,
    );
  }

  override render(feature: RenderedFeature) {
    const chart = this.chartTemplate?.copy();
    const middle = middleOf(geometryOf(feature));
    chart?.bindEvents(this.chartTemplate as StatChart, feature);
    const canvas = middle && chart?.toHtml(feature);
    if (!canvas) return undefined;
    const element = new Overlay({
      element: this.resize ? roomFor(canvas) : canvas,
      positioning: 'center-center',
      stopEvent: false,
      position: [middle.x, middle.y],
    });
    this.map?.addOverlay(element);
    this.add({ element, value: chart as StatChart, feature });
    if (this.size) fit(chart as StatChart, this.size);
    return undefined;
  }

  forget(feature: object) {
    const place = this.charts.findIndex(shown => shown.feature === feature);
    if (place >= 0) this.takeOff(this.charts.splice(place, 1));
  }

  override unRender() {
    this.remove();
  }

  override show(visible: boolean) {
    for (const { value } of this.charts) {
      value.canvas.style.display = visible ? 'block' : 'none';
      // One that was made while it was hidden has no size yet.
      if (visible) value.resize();
    }
  }

  onExtentChanged(zoom: number) {
    this.size = `${GROWTH * zoom}%`;
    for (const { value } of this.charts) fit(value, this.size);
  }

  add(shown: Shown) {
    // The map knows the renderer only while there is something to resize.
    if (!this.charts.length) this.growsWith?.on('extentchanged', this.whenMoved);
    this.charts.push(shown);
  }

  remove() {
    this.takeOff(this.charts.splice(0));
  }

  private takeOff(charts: Shown[]) {
    for (const { element, value } of charts) {
      this.map?.removeOverlay(element);
      value.dispose();
    }
    if (!this.charts.length) this.growsWith?.un('extentchanged', this.whenMoved);
  }
}
