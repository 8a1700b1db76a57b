import type EngineMap from 'ol/Map';
import Overlay from 'ol/Overlay';
import { geometryOf } from '../../features/row';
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

/** Puts a chart on the map over each feature. */
export class ChartRenderer extends FeatureRenderer {
  chartTemplate?: StatChart;
  map?: EngineMap;
  resize: boolean;
  charts: Shown[] = [];

  constructor(options: Options = {}) {
    super(options);
    const { chartTemplate, map, resize = false } = options;
    this.chartTemplate = chartTemplate;
    this.map = map?.map;
    this.resize = resize;
    if (resize && map) map.on('extentchanged', () => this.onExtentChanged(map.getZoomLevel() ?? 0));
  }

  override canRender() {
    return false;
  }

  override createLegend(width?: number, height?: number) {
    const legend = new Legend();
    const pictures = new SymbolToImage();
    for (const { name, color } of this.legendEntries) {
      const marker = new SimpleMarkerSymbol({ fillColor: Color.fromHex(color) });
      legend.add(new LegendItem({ content: name, image: pictures.toImage(marker, width, height) }));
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
    const middle = geometryOf(feature)?.getBaryCenter();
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
    this.add({ element, value: chart as StatChart });
    return undefined;
  }

  override unRender() {
    this.remove();
  }

  override show(visible: boolean) {
    for (const { value } of this.charts) value.canvas.style.display = visible ? 'block' : 'none';
  }

  onExtentChanged(zoom: number) {
    const size = `${GROWTH * zoom}%`;
    for (const { value } of this.charts) {
      Object.assign(value.canvas.style, { width: size, height: size });
      value.resize();
    }
  }

  add(shown: Shown) {
    this.charts.push(shown);
  }

  remove() {
    for (const { element, value } of this.charts.splice(0)) {
      this.map?.removeOverlay(element);
      value.dispose();
    }
  }
}
