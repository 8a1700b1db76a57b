import type { Element } from '../../elements/element';
import type { Geometry } from '../../geometry/geometry';
import { Path } from '../../geometry/lines/path';
import { Point } from '../../geometry/point';
import type { ElementLayer } from '../../layers/element-layer';
import { DrawTool, type DrawToolOptions } from '../drawing/draw-tool';
import type { CommandContext } from '../host';
import { takes } from '../takes';
import type { FacilitySchema } from './facilities';

/** What the user draws next; views call it by these texts. */
export const NetworkDrawType = {
  drawNone: 'drawNone',
  drawStopPoint: 'drawStopPoint',
  drawIncidentPoint: 'drawIncidentPoint',
  drawBarrierPoint: 'drawBarrierPoint',
  drawBarrierPolyline: 'drawBarrierPolyline',
  drawBarrierPolygon: 'drawBarrierPolygon',
} as const;

export interface NetworkToolOptions extends DrawToolOptions {
  /** Drawn as barriers; see `barrierTags`. */
  barrierPointElement?: Element;
  barrierPolylineElement?: Element;
  barrierPolygonElement?: Element;
  /** Shows what is asked of the network, and what it answers. */
  layer?: ElementLayer;
}

/** The host gives the elements for barriers these tags. Copies keep them, and are known by them. */
const barrierTags: unknown[] = ['barrierPoint', 'barrierPolyline', 'barrierPolygon'];

/** The one that was run last: views run `clearBarrier` and `onDrawing` by themselves. */
let current: NetworkTool | undefined;

/** Draws what an analysis of a network of roads has to know. */
export class NetworkTool extends takes(DrawTool, 'progress') {
  barrierPointElement?: Element;
  barrierPolylineElement?: Element;
  barrierPolygonElement?: Element;
  layer: ElementLayer;

  constructor(options: NetworkToolOptions = {}) {
    super(options);
    this.barrierPointElement = options.barrierPointElement;
    this.barrierPolylineElement = options.barrierPolylineElement;
    this.barrierPolygonElement = options.barrierPolygonElement;
    this.layer = options.layer!;
  }

  /** Not available during a request. */
  override isEnabled(): boolean {
    return !!this.progress?.status();
  }

  override onClick(arg?: unknown) {
    super.onClick(arg);
    current = this;
  }

  /** @param drawType a value of `NetworkDrawType`; those that aren't of barriers change nothing */
  drawBarrier(drawType: string) {
    const { drawNone, drawBarrierPoint, drawBarrierPolyline, drawBarrierPolygon } = NetworkDrawType;
    if (drawType === drawNone) this.draw();
    if (drawType === drawBarrierPoint) this.draw(this.barrierPointElement);
    if (drawType === drawBarrierPolyline) this.draw(this.barrierPolylineElement);
    if (drawType === drawBarrierPolygon) this.draw(this.barrierPolygonElement);
  }

  /** Without a template, clicks draw nothing. */
  protected draw(template?: Element) {
    this.setCursor(template ? 'crosshair' : 'default');
    this.switch(template);
  }

  addElement(element: Element) {
    this.layer.add(element);
  }

  updateElement(element: Element) {
    this.layer.update(element);
  }

  removeElement(element: Element) {
    this.layer.remove(element);
  }

  clear() {
    this.layer.clear();
  }

  /** For tools that have told others of the barrier. */
  removeBarrier(_geometry: Geometry) {}

  /** @param tag of the barriers to remove; without it, all are */
  clearBarrier(tag?: string) {
    const tool = current;
    const elements = (tool?.layer.elements ?? []) as Element[];
    for (const barrier of elements.filter(element => tool!.isMask(element, tag))) {
      tool!.removeElement(barrier);
      tool!.removeBarrier(barrier.geometry!);
    }
  }

  /** Whether something is half drawn. */
  override onDrawing(): boolean {
    return current?.isDrawing() ?? false;
  }

  /** Whether it is a barrier. */
  isMask(element: Element, tag?: string): boolean {
    return tag ? element.tag === tag : barrierTags.includes(element.tag);
  }

  override onEndDraw(element: Element) {
    this.addElement(element);
  }

  /** Shows all facilities, with as much again around them. */
  zoomFacilities(map: CommandContext['map'], schema: FacilitySchema) {
    if (!schema.getCount()) return;
    const places = new Path({ spatialReference: this.srid });
    places.addPoint(this.placesOf(schema));
    map.pan(places.envelope()!.expand(0.5));
  }

  protected placesOf({ facilities }: FacilitySchema): Point[] {
    return facilities.map(({ x, y }) => new Point({ x, y, spatialReference: this.srid }));
  }
}
