import type { EChartsType } from 'echarts/core';
import { SdkObject } from '../../core/sdk-object';
import type { Listener } from '../../layers/layer';
import type { RenderedFeature } from '../feature-renderer';
import { defaultColors } from './default-colors';

/** A field of the feature, and what the chart calls it. */
export interface ChartField {
  name: string;
  alias: string;
}

/** Of an item; a bare name has no colour of its own. */
export type LegendEntry = { name: string; color: string } | string;

export interface ChartStyle {
  width?: string;
  height?: string;
}

/** A chart in the words of the charting library. */
type Description = Record<string, unknown>;

/** What the charting library draws. */
export interface Drawing {
  data: Description;
  legend: LegendEntry[];
}

const eventNames = ['click', 'mouseout', 'mouseover', 'mousedown', 'mouseup', 'dblclick'];

/** Charts that are tapped one after another may all show a value: the last one lies on top. */
let uppermost = 0;

/** A small chart of some values of a feature. The charting library loads with the first one that is drawn. */
export class StatChart extends SdkObject {
  canvas: HTMLElement;
  legend: LegendEntry[] = [];
  events: Record<string, Listener[]> = Object.fromEntries(eventNames.map(name => [name, []]));
  /** The library's chart, once there is something to draw. */
  myChart?: EChartsType;
  private loading?: Promise<void>;
  private description: Description = {};
  private disposed = false;
  private heard: { source: StatChart; feature: unknown }[] = [];

  constructor(options: { canvas?: HTMLElement; style?: ChartStyle } = {}) {
    super(options);
    this.canvas = options.canvas ?? StatChart.createCanvas(options.style);
  }

  static createCanvas(style?: ChartStyle): HTMLElement {
    const canvas = document.createElement('div');
    const whole = { width: '100%', height: '100%', position: 'relative' };
    Object.assign(canvas.style, style ?? whole);
    return canvas;
  }

  setOption(description: Description) {
    this.setBusy(true);
    this.description = description;
    this.myChart?.setOption(description);
    this.loading ??= this.load();
  }

  /** Pictures of the map wait until the chart has grown. */
  private setBusy(isBusy: boolean) {
    this.canvas.setAttribute('aria-busy', String(isBusy));
  }

  private async load() {
    const library = import('./chart-library');
    library.catch(() => this.setBusy(false));
    const { chartIn } = await library;
    if (this.disposed) return;
    this.myChart = chartIn(this.canvas, defaultColors);
    this.myChart.on('finished', () => this.setBusy(false));
    this.myChart.setOption(this.description);
    this.myChart.on('showtip', () => this.stack(++uppermost));
    this.myChart.on('hidetip', () => this.stack());
    for (const name of eventNames) {
      this.myChart.on(name, event => this.tell(name, event as ChartEvent));
    }
  }

  /** On a map, the value that a chart shows would else lie beneath its neighbours. Tooltips have their own order. */
  private stack(level?: number) {
    const place = this.canvas.closest<HTMLElement>('.ol-overlaycontainer > *');
    if (place) place.style.zIndex = `${level ?? ''}`;
  }

  private tell(name: string, { name: item, value, dataIndex: index, percent, color }: ChartEvent) {
    for (const { source, feature } of this.heard) {
      const event = { name: item, value, index, percent, color, feature };
      for (const listener of source.events[name] ?? []) Reflect.apply(listener, undefined, [event]);
    }
  }

  getLegend() {
    return this.legend;
  }

  dispose() {
    this.disposed = true;
    this.setBusy(false);
    this.myChart?.dispose();
  }

  resize() {
    this.myChart?.resize();
  }

  copy(): StatChart {
    return new StatChart();
  }

  /** Tells the listeners of another chart of what happens on this one, with its feature. */
  bindEvents(source: StatChart, feature: unknown) {
    this.heard.push({ source, feature });
  }

  on(name: string, listener: Listener) {
    this.events[name]?.push(listener);
  }

  un(name: string, listener: Listener) {
    if (this.events[name]) this.events[name] = this.events[name].filter(each => each !== listener);
  }

  /** What to draw for a feature; nothing when there is nothing to see. */
  getOption(_feature: RenderedFeature): Drawing | undefined {
    return undefined;
  }

  /** Draws a feature's chart, and gives the page element that holds it. */
  toHtml(feature: RenderedFeature): HTMLElement | undefined {
    const drawing = this.getOption(feature);
    if (!drawing) return undefined;
    this.setOption(drawing.data);
    this.legend = drawing.legend;
    return this.canvas;
  }
}

interface ChartEvent {
  name?: string;
  value?: unknown;
  dataIndex?: number;
  percent?: number;
  color?: unknown;
}
