import * as differences from '../../core/differences';
import type { Element } from '../../elements/element';
import type { Geometry } from '../../geometry/geometry';
import { GeometryType } from '../../geometry/geometry-type';
import { Point } from '../../geometry/point';
import type { ElementLayer } from '../../layers/element-layer';
import type { ILayer } from '../../layers/layer';
import type { Pointer } from '../../map/i-map';
import { atFinish, followVertex } from '../finish';
import type { CommandContext } from '../host';
import { showStart } from '../start';
import { takes } from '../takes';
import { Tool, type ToolOptions } from '../tool';
import { DrawStep, GeometryBuilder } from './geometry-builder';

export interface DrawToolOptions extends ToolOptions {
  /** Shows what is being drawn. */
  drawLayer?: ElementLayer;
  /** Its copies are drawn; the kind of its geometry decides how. */
  templateElement?: Element;
  /** Whether the tool stays for further drawings. */
  canContinue?: boolean;
}

const MANY = 99;

/**
 * How many different vertices a drawing needs, and at how many clicks it ends by itself. One of any other
 * kind ends as the first is over.
 */
const limits: Record<number, [least: number, most: number] | undefined> = {
  [GeometryType.Point]: [1, 1],
  [GeometryType.Polyline]: [2, MANY],
  [GeometryType.Polygon]: [3, MANY],
  [GeometryType.Polyhedron]: [3, MANY],
  [GeometryType.Wall]: [2, MANY],
  [GeometryType.LineString]: [2, MANY],
  [GeometryType.LinearRing]: [3, MANY],
  [GeometryType.Circle]: [2, 2],
  [GeometryType.Ellipse]: [2, 2],
  [GeometryType.Sphere]: [2, 2],
  [GeometryType.Envelope]: [2, 2],
  [GeometryType.Cylinder]: [2, 2],
  [GeometryType.Cube]: [2, 2],
  [GeometryType.Cone]: [2, 2],
};

const LEFT = 0;
const RIGHT = 2;

/** Draws elements on the map. What becomes of them, the derived tools decide in `onEndDraw`. */
export class DrawTool extends takes(Tool, 'map') {
  drawLayer: ElementLayer;
  templateElement?: Element;
  canContinue: boolean;
  geoBuilder = new GeometryBuilder();
  srid = 0;
  /** What is being drawn. */
  drawElement?: Element;
  isDraw = false;
  /** How many clicks the drawing has had. Until the tool is run it has none, and draws nothing. */
  pushNum?: number;
  maxcps?: number;
  /** Where the last click was on the screen, from the second one on. */
  finishCoordinate?: number[];
  /** Where it was clicked. */
  private vertices: Point[] = [];
  /** The vertex that follows the pointer. */
  private next!: Point;
  private hideStart?: () => void;
  mapx = 0;
  mapy = 0;
  mapz = 0;

  constructor(options: DrawToolOptions = {}) {
    super({ ...options, cursor: options.cursor ?? 'crosshair' });
    this.drawLayer = options.drawLayer!;
    this.canContinue = options.canContinue ?? false;
    this.switch(options.templateElement);
  }

  override onCreate(context: CommandContext) {
    super.onCreate(context);
    this.srid = context.spatialRef.srid;
  }

  override onClick(arg?: unknown) {
    // What was begun would end as what is drawn next.
    if (this.isDraw) this.deactivate();
    super.onClick(arg);
    this.pushNum = 0;
  }

  isDrawing(): boolean {
    return this.isDraw;
  }

  /** Draws something else from the next drawing on; without a template, nothing. */
  switch(template?: Element) {
    this.templateElement = template;
    if (template) this.maxcps = limits[geometryOf(template).getGeometryType()]?.[1] ?? -1;
  }

  override onMouseDown(...[button, , pixelX, pixelY, mapX, mapY]: Pointer) {
    this.entryDraw(button, mapX, mapY, pixelX, pixelY);
  }

  drags(): boolean {
    return false;
  }

  override onMouseMove(...[, , , , mapX, mapY]: Pointer) {
    if (this.isDraw) {
      this.onSetPosition(mapX, mapY);
      this.drawing(this.onGeneralPoint());
    }
    if (!differences.drawsWithCrosshair) return;
    // The map has a cursor of its own again after it was dragged.
    this.cursor = 'crosshair';
    this.setCursor(this.cursor);
  }

  override onMouseUp(...[button, , , , mapX, mapY]: Pointer) {
    if (button === RIGHT) return this.onDblclick();
    this.onSetPosition(mapX, mapY);
    if (this.isDraw && this.pushNum! >= this.maxcps!) this.endDraw();
  }

  /** Also called when the right button is let go, without a pointer. */
  override onDblclick(..._pointer: Pointer | []) {}

  entryDraw(button: number, mapX: number, mapY: number, pixelX: number, pixelY: number) {
    this.onSetPosition(mapX, mapY);
    if (button !== LEFT) {
      if (this.isDraw) this.endDraw();
    } else if (this.isDraw) {
      this.pauseDraw(this.onGeneralPoint(), [pixelX, pixelY]);
    } else if (this.pushNum === 0) {
      this.beginDraw(this.onGeneralPoint());
    }
  }

  onGeneralPoint(): Point {
    return new Point({
      x: this.mapx,
      y: this.mapy,
      z: this.mapz,
      spatialReference: this.srid,
    });
  }

  onSetPosition(x: number, y: number) {
    this.mapx = x;
    this.mapy = y;
  }

  beginDraw(point: Point) {
    if (!this.templateElement) return;
    this.map.stopDbClick();
    this.isDraw = true;
    this.pushNum = 1;
    this.drawElement = this.templateElement.copy();
    const geometry = geometryOf(this.drawElement);
    if (!geometry.getSpatialReference()) geometry.setSpatialReference(this.srid);
    this.vertices = [point];
    this.build(point, DrawStep.begin);
    this.drawLayer.add(this.drawElement);
    if (this.pushNum === this.maxcps) this.endDraw();
    else this.hideStart = showStart(this.map, this.drawLayer, this.drawElement);
    this.onBeginDraw();
  }

  pauseDraw(point: Point, pixel: number[]) {
    this.pushNum!++;
    followVertex(this, this.vertices.at(-1)!);
    if (this.atFinish(pixel)) {
      // The vertex that follows the pointer is one too many: there, it is dropped.
      this.build(this.vertices.at(-1)!, DrawStep.move);
      return this.endDraw();
    }
    this.vertices.push(point);
    // The map may have moved beneath a pointer that didn't.
    this.build(point, DrawStep.move);
    this.build(point, DrawStep.click);
    this.drawLayer.update(this.drawElement!);
    if (this.pushNum! >= this.maxcps!) this.endDraw();
    this.onPauseDraw();
  }

  drawing(point: Point) {
    this.hideStart?.();
    this.build(point, DrawStep.move);
    this.drawLayer.update(this.drawElement!);
    this.onDrawing(this.drawElement!);
  }

  endDraw() {
    const element = this.drawElement!;
    this.isDraw = false;
    geometryOf(element).normalize();
    this.drawLayer.remove(element);
    // What has too few vertices is dropped, and can be drawn anew.
    if (this.isWhole(element)) {
      // First: whoever gets the element may run a tool of its own.
      if (!this.canContinue) this.activeCommand('NoopTool');
      this.onEndDraw(element);
    }
    this.drawElement = undefined;
    this.rest();
  }

  /** Whether a click ends the drawing. */
  atFinish(pixel: number[]): boolean {
    return atFinish(this, pixel);
  }

  override deactivate() {
    super.deactivate();
    this.giveUp();
    this.map.resumeDragPan();
  }

  onClearLayers(layers: ILayer[]) {
    if (layers.includes(this.drawLayer)) this.giveUp();
  }

  /** What was begun is dropped. */
  private giveUp() {
    if (!this.isDraw) return;
    this.drawLayer.clear();
    this.isDraw = false;
    this.rest();
  }

  private isWhole(element: Element): boolean {
    const places = [...this.vertices, this.next].map(({ x, y }) => `${x} ${y}`);
    const [least] = limits[geometryOf(element).getGeometryType()] ?? [1];
    return new Set(places).size >= least;
  }

  private build(point: Point, step: number) {
    this.next = point;
    this.geoBuilder.build(geometryOf(this.drawElement!), point, step, this.pushNum);
  }

  private rest() {
    this.finishCoordinate = undefined;
    this.pushNum = 0;
    this.map.resumeDbClick();
    this.notify();
  }

  onBeginDraw() {}

  onDrawing(_element: Element): unknown {
    return undefined;
  }

  /** After each further click. */
  onPauseDraw() {}

  /** Gets what was drawn; it is on no layer. */
  onEndDraw(_element: Element) {}
}

const geometryOf = (element: Element): Geometry => element.geometry!;
