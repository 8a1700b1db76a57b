import { Attribute } from '../../elements/attribute';
import { AttributeSet } from '../../elements/attribute-set';
import type { Element } from '../../elements/element';
import { PlotElement } from '../../elements/plot-element';
import type { Geometry } from '../../geometry/geometry';
import { Point } from '../../geometry/point';
import type { ElementLayer } from '../../layers/element-layer';
import type { ILayer } from '../../layers/layer';
import type { Pointer } from '../../map/i-map';
import { atFinish, followVertex } from '../../tools/finish';
import { showStart } from '../../tools/start';
import { takes } from '../../tools/takes';
import { Tool, type ToolOptions } from '../../tools/tool';
import { isSame } from '../control-points';
import type { PlotAlgorithm } from '../plot-algorithm';

export interface PlotToolOptions extends ToolOptions {
  /** Of the kind of symbol; names of its elements begin with it. */
  name?: string;
  /** The command that follows a drawing. */
  activeCommandName?: string;
  /** One for each part of the symbol, in their order: their looks. */
  elements: Element[];
  algorithm: PlotAlgorithm;
  /** What each symbol gets as attributes. */
  plotAttribute?: ConstructorParameters<typeof Attribute>[0][];
  /** Shows the way from the first click to the pointer. */
  drawTemplate?: Element;
  plotLayer: ElementLayer;
  /** Whether points lie on the ground of a three-dimensional map. */
  pickZ?: boolean;
}

const LEFT = 0;

/** Draws plot symbols of one kind, each click a control point. */
export class PlotTool extends takes(Tool, 'map', 'spatialRef', 'plotPlugin') {
  name?: string;
  activeCommandName: string;
  plotElementTemplate: PlotElement;
  drawElement?: PlotElement;
  plotLayer: ElementLayer;
  /** The symbol that is being drawn, or was last. */
  plotElement?: PlotElement;
  /** 1 while a symbol is being drawn. */
  pushNum = 0;
  /** Where the last click was on the screen, from the second one on. */
  finishCoordinate?: number[];
  isEndDraw = false;
  private hideStart?: () => void;
  pickZ: boolean;
  mapz = 0;

  constructor(options: PlotToolOptions = {} as PlotToolOptions) {
    super({ ...options, cursor: options.cursor ?? 'crosshair' });
    const { name, elements = [], algorithm, drawTemplate } = options;
    this.name = name;
    this.activeCommandName = options.activeCommandName ?? 'PlotEdit';
    const attributes = new AttributeSet();
    for (const attribute of options.plotAttribute ?? []) attributes.add(new Attribute(attribute));
    this.plotElementTemplate = templateOf(elements, { algorithm, kind: name }, attributes);
    if (drawTemplate) {
      this.drawElement = templateOf([drawTemplate]);
      this.drawElement.reset();
    }
    this.plotLayer = options.plotLayer;
    this.pickZ = options.pickZ ?? false;
  }

  /** Not available while the layer is hidden. */
  override isEnabled(): boolean {
    return !this.plotLayer.visible;
  }

  override onClick(arg?: unknown) {
    if (this.pushNum) this.deactivate();
    super.onClick(arg);
    this.plotElement = this.plotElementTemplate.copy();
  }

  /** What was begun is dropped. */
  override deactivate() {
    super.deactivate();
    if (this.isEndDraw) return;
    this.pushNum = 0;
    this.finishCoordinate = undefined;
    this.map.resumeDbClick();
    this.removeDrawn(this.plotElement);
    this.hidePreview();
  }

  onClearLayers(layers: ILayer[]) {
    if (this.pushNum && layers.includes(this.plotLayer)) this.onClick();
  }

  override onMouseDown(...[button, , , , x, y]: Pointer) {
    this.entryDraw(button, x, y);
  }

  drags(): boolean {
    return false;
  }

  override onMouseMove(...[, , , , x, y]: Pointer) {
    if (this.pushNum) this.drawing(this.pointAt(x, y));
  }

  /** Three-dimensional maps tell where the pointer meets the ground. */
  onPosition3d(_x: number, _y: number, z: number) {
    if (this.pickZ) this.mapz = z;
  }

  entryDraw(button: number, x: number, y: number) {
    const point = this.pointAt(x, y);
    this.isEndDraw = false;
    if (button !== LEFT) this.endDraw();
    else if (this.pushNum) this.pauseDraw(point);
    else this.beginDraw(point);
  }

  beginDraw(point: Point) {
    this.map.stopDbClick();
    const element = this.plotElementTemplate.copy();
    element.name = `${this.name}_${clock()}`;
    element.plot.addControlPoint(point);
    this.plotElement = element;
    if (this.drawElement) {
      // The old one would come back beneath what was drawn since.
      this.drawElement = this.drawElement.copy();
      this.drawElement.reset();
      this.plotLayer.add(this.drawElement);
    }
    this.plotLayer.add(element);
    this.pushNum = 1;
    if (element.plot.controlPointCount() === this.algorithm.maxCpt) return this.endDraw(point);
    this.hideStart = showStart(this.map, this.plotLayer, element);
  }

  pauseDraw(point: Point) {
    const { plot } = this.plotElement!;
    followVertex(this, plot.controlPoints.at(-1)!);
    if (this.atFinish(this.map.getPixelFromCoordinate([point.x, point.y, point.z]))) {
      return this.endDraw();
    }
    plot.addControlPoint(point);
    if (plot.controlPointCount() >= this.algorithm.maxCpt) return this.endDraw(point);
    this.updateElement(this.algorithm.createGeometries(plot, point, true));
  }

  drawing(cursor: Point) {
    this.hideStart?.();
    const { plot } = this.plotElement!;
    const parts = this.algorithm.createGeometries(plot, cursor, true);
    if (plot.controlPointCount() > 1) {
      this.hidePreview();
      this.updateElement(parts);
    } else if (parts && this.drawElement) {
      this.shape(this.drawElement, parts.slice(0, 1));
      this.plotLayer.update(this.drawElement);
    }
  }

  /** @param point where the last click was, if it belongs to the symbol */
  endDraw(point?: Point) {
    const element = this.plotElement!;
    const { plot, name } = element;
    this.isEndDraw = true;
    this.finishCoordinate = undefined;
    element.setName(name!);
    element.tag = { toolId: this.id, name: this.name };
    const parts = this.finished(point);
    if (parts) {
      for (const part of parts) part.setSpatialReference(this.spatialRef.srid);
      plot.update(parts);
      this.normalizeGeos(parts);
      this.updateElement(parts);
    } else {
      this.removeDrawn(element);
    }
    this.plotPlugin?.addElement(this, element);
    element.reset();
    this.reset();
    this.onEndDraw(element);
  }

  /** The parts of the whole symbol; none when it has too few points, or several in one place. */
  private finished(point?: Point): Geometry[] | undefined {
    const { plot } = this.plotElement!;
    if (plot.controlPointCount() < this.algorithm.minCpt) return undefined;
    const [start, ...others] = plot.controlPoints;
    if (others.length && others.every(other => isSame(other, start!))) return undefined;
    return this.algorithm.createGeometries(plot.copy(), point);
  }

  updateElement(parts?: Geometry[]) {
    this.updatePlotGeometry(parts);
    this.plotLayer.update(this.plotElement!);
  }

  updatePlotGeometry(parts?: Geometry[]) {
    if (parts) this.shape(this.plotElement!, parts);
  }

  onEndDraw(_element: PlotElement) {}

  reset() {
    this.pushNum = 0;
    this.map.resumeDbClick();
    this.activeCommand(this.activeCommandName);
    this.hidePreview();
  }

  normalizeGeos(parts: Geometry[]) {
    for (const part of parts) part.normalize();
  }

  /** Whether a click ends the drawing. */
  atFinish(pixel: number[]): boolean {
    return atFinish(this, pixel);
  }

  private get algorithm(): PlotAlgorithm {
    return this.plotElementTemplate.algorithm!;
  }

  private pointAt(x: number, y: number): Point {
    return new Point({ x, y, z: this.mapz, spatialReference: this.spatialRef.srid });
  }

  private shape({ elements }: PlotElement, parts: Geometry[]) {
    for (const [place, part] of parts.entries()) {
      part.setSpatialReference(this.spatialRef.srid);
      (elements[place] as Element).geometry = part;
    }
  }

  /** The next drawing would begin with the old line. */
  private hidePreview() {
    if (!this.drawElement) return;
    this.plotLayer.remove(this.drawElement);
    (this.drawElement.elements[0] as Element).geometry = undefined;
  }

  private removeDrawn(element?: PlotElement) {
    if (element) this.plotLayer.remove(element);
  }
}

/** What is drawn are copies of it; the template itself keeps the very symbols of the host. */
function templateOf(
  elements: Element[],
  options?: { algorithm: PlotAlgorithm; kind?: string },
  attributeSet = new AttributeSet(),
): PlotElement {
  const template = new PlotElement(options);
  template.attributeSet = attributeSet;
  for (const element of elements) {
    const { symbol } = element;
    template.add(Object.assign(element.copy(), { symbol, kind: options?.kind, attributeSet }));
  }
  return template;
}

/** The time of day as "090507". */
const clock = () => new Date().toTimeString().slice(0, 8).replaceAll(':', '');
