import * as differences from '../../core/differences';
import { SdkObject } from '../../core/sdk-object';
import { Element } from '../../elements/element';
import { PlotElement } from '../../elements/plot-element';
import type { Coordinates } from '../../geometry/coordinates';
import type { Geometry } from '../../geometry/geometry';
import { GeometryType } from '../../geometry/geometry-type';
import { Path } from '../../geometry/lines/path';
import { Polyline } from '../../geometry/lines/polyline';
import { Point } from '../../geometry/point';
import type { ElementLayer } from '../../layers/element-layer';
import { Color } from '../../symbols/color';
import { SimpleLineSymbol } from '../../symbols/lines';
import { Gmath } from '../gmath';

/** What dragging does: nothing, move a control point, move the symbol, or turn it. */
const DrawOp = { none: -1, update: 1, move: 2, rotate: 3 } as const;

/** Modes of the control points' `offset`. */
const [moving, turning] = [2, 8];

/** Moves, turns and reshapes a plot symbol as the pointer drags it. */
export class EditMode extends SdkObject {
  plotLayer: ElementLayer;
  editElement?: PlotElement;
  /** A line from the middle of the symbol to the handle by which it is turned. */
  rotateElement: PlotElement;
  lastPoint?: Point;
  /** What the drag would have to come back to. */
  private origin?: Point;
  /** Draws in full what a drag has drawn roughly. */
  private complete?: () => void;
  /** The very point of the symbol that is being dragged. */
  editPoint?: Point;
  drawOp: number = DrawOp.none;
  srid?: number;

  constructor(options: { plotLayer?: ElementLayer; srid?: number } = {}) {
    super(options);
    this.plotLayer = options.plotLayer!;
    this.srid = options.srid;
    this.rotateElement = guide(options.srid);
  }

  beginEdit(element: PlotElement, point: Point) {
    this.editElement = element;
    this.drawOp = DrawOp.move;
    this.lastPoint = point;
    this.origin = point;
  }

  editingElement(element: PlotElement, point: Point) {
    this.beginEdit(element, point.copy());
  }

  /** Begins to drag a handle. */
  editingPoint(handle: Point, point: Point) {
    const { plot } = this.editElement!;
    this.editPoint = handle;
    this.lastPoint = point;
    this.origin = point;
    if (plot.isCenterPoint(handle)) {
      this.drawOp = DrawOp.move;
    } else if (plot.isRotatePoint(handle)) {
      this.drawOp = DrawOp.rotate;
      this.origin = handle.copy();
      // The old one would come back beneath what was drawn since.
      this.rotateElement = guide(this.srid);
      this.updateRotateLine();
      this.plotLayer.add(this.rotateElement);
    } else if (plot.isControlPoint(handle)) {
      this.drawOp = DrawOp.update;
    }
  }

  endEdit() {
    this.complete?.();
    this.plotLayer.remove(this.rotateElement);
    this.drawOp = DrawOp.none;
  }

  /** The symbol is again as it was before the drag. */
  undo() {
    if (this.origin) this.drag(this.origin);
  }

  drag(point: Point) {
    if (this.drawOp === DrawOp.none) return;
    if (this.drawOp === DrawOp.rotate) {
      this.rotate(point);
      this.updateRotateLine();
      this.plotLayer.update(this.rotateElement);
      return;
    }
    const change = { x: point.x - this.lastPoint!.x, y: point.y - this.lastPoint!.y };
    if (this.drawOp === DrawOp.move) this.move(change, point.z);
    else this.update(change);
    this.lastPoint = point;
  }

  /** The symbol keeps its shape: it isn't drawn anew. */
  move(change: Partial<Coordinates>, z: number) {
    const element = this.editElement!;
    // Copied first: parts may share vertices with the control points.
    const parts = (element.elements as Element[]).map(({ geometry }) => geometry?.copy());
    element.plot.offset(change, moving);
    for (const [place, part] of parts.entries()) {
      if (!part) continue;
      part.offset(change);
      const isRaised = part.getGeometryType() === GeometryType.Point && (part as Point).z;
      if (isRaised && differences.dragsChangeHeight) (part as Point).z = z;
      (element.elements[place] as Element).geometry = part;
    }
    this.plotLayer.update(element);
  }

  /** Moves the control point that is being dragged. */
  update(change: Partial<Coordinates>) {
    this.editPoint!.offset(change);
    this.updateElement(true, true);
  }

  /** Turns the symbol so that the handle points to a place. */
  rotate(point: Point) {
    const angle = this.rotateAngle(point);
    if (!angle) return;
    this.editElement!.plot.offset(angle, turning);
    // It keeps its middle, or it would wander while it turns.
    this.updateElement(false, true);
  }

  /**
   * @param recentre whether the symbol gets a new middle
   * @param isMoving whether it is still being dragged
   */
  updateElement(recentre: boolean, isMoving = false) {
    this.complete = isMoving ? () => this.updateElement(recentre) : undefined;
    const { algorithm, plot } = this.editElement!;
    const parts = algorithm!.createGeometries(plot, undefined, isMoving);
    if (!parts) return;
    // As it is when its drawing ends; at each move that would take too long.
    if (!isMoving) for (const part of parts) part.normalize();
    this.updateGeos(parts);
    if (recentre) plot.update(parts);
    this.plotLayer.update(this.editElement!);
  }

  updateGeos(parts: Geometry[]) {
    for (const [place, part] of parts.entries()) {
      part.setSpatialReference(this.srid);
      (this.editElement!.elements[place] as Element).geometry = part;
    }
  }

  rotateAngle(point: Point) {
    return Gmath.getRotateAngle(this.editElement!.plot.centerPoint, this.editPoint!, point);
  }

  updateRotateLine() {
    const { centerPoint, rotatePoint } = this.editElement!.plot;
    const [line] = this.rotateElement.elements as Element[];
    const [start, end] = (line!.geometry as Polyline).first()!.points;
    Object.assign(start!, { x: centerPoint.x, y: centerPoint.y });
    Object.assign(end!, { x: rotatePoint.x, y: rotatePoint.y });
  }
}

function guide(spatialReference?: number): PlotElement {
  const path = new Path({ spatialReference });
  path.addPoint([new Point({ spatialReference }), new Point({ spatialReference })]);
  const geometry = new Polyline({ spatialReference });
  geometry.addGeometry(path);
  const symbol = new SimpleLineSymbol({ width: 1, color: new Color({ r: 0, g: 0, b: 0 }) });
  const element = new PlotElement();
  element.add(new Element({ geometry, symbol }));
  return element;
}
