import { SdkObject } from '../core/sdk-object';
import { typeTag } from '../core/type-tag';
import type { Geometry } from '../geometry';
import type { Coordinates } from '../geometry/coordinates';
import { Envelope } from '../geometry/envelope';
import { Point } from '../geometry/point';
import { extentOf } from '../geometry/point-list';

const $type = typeTag('Plot');

const moving = 2;
const turning = 8;

type Turn = { cos: number; sin: number };

/** The points by which a plot element is drawn and edited. */
export class Plot extends SdkObject {
  $type: string;
  /** The very points that were clicked, in their order. */
  controlPoints: Point[];
  rotatePoint: Point;
  centerPoint: Point;

  constructor() {
    super();
    this.$type = $type;
    this.controlPoints = [];
    this.rotatePoint = new Point();
    this.centerPoint = new Point();
  }

  getControlPoints(): Point[] {
    return this.controlPoints;
  }

  setControlPoints(points: Point[]) {
    if (points === this.controlPoints) return;
    this.controlPoints.length = 0;
    this.controlPoints = [...points];
  }

  addControlPoint(point: Point) {
    this.controlPoints.push(point);
  }

  controlPointCount(): number {
    return this.controlPoints.length;
  }

  setRotatePoint(point: Point) {
    this.rotatePoint = point;
  }

  getRotatePoint(): Point {
    return this.rotatePoint;
  }

  setCenterPoint(point: Point) {
    this.centerPoint = point;
  }

  getCenterPoint(): Point {
    return this.centerPoint;
  }

  isControlPoint(point?: Point | null): boolean {
    return this.findControPointIndex(point) >= 0;
  }

  isRotatePoint(point?: Point | null): boolean {
    return !!point && this.rotatePoint.equals(point);
  }

  isCenterPoint(point?: Point | null): boolean {
    return !!point && this.centerPoint.equals(point);
  }

  findControlPoint(point?: Point | null): Point | undefined {
    return this.controlPoints[this.findControPointIndex(point)];
  }

  findControPointIndex(point?: Point | null): number {
    return point ? this.controlPoints.findIndex(control => control.equals(point)) : -1;
  }

  /**
   * Puts the handles in their places: one in the middle of the symbol, one halfway from there to the
   * first control point.
   */
  update(parts: Geometry[]) {
    let extent = new Envelope();
    for (const part of parts) {
      const own = part.envelope();
      if (own && own.minx <= own.maxx) extent = extent.union(own);
    }
    // A symbol too short for its marks shows nothing, and must stay within reach all the same.
    if (extent.minx > extent.maxx) extent = extentOf(this.controlPoints);
    const { x, y } = extent.center();
    const spatialReference = parts.find(part => part.spatialReference)?.spatialReference;
    const [first] = this.controlPoints;
    Object.assign(this.centerPoint, { x, y, spatialReference });
    Object.assign(this.rotatePoint, {
      x: (x + first.x) / 2,
      y: (y + first.y) / 2,
      spatialReference,
    });
  }

  /**
   * Moves all points, or turns them about the centre.
   * @param change how far to move, or the cosine and sine of the angle
   * @param mode a set of bits: 2 moves, 8 turns
   */
  offset(change: Partial<Coordinates> | Turn, mode: number) {
    if (mode & moving) {
      for (const point of this.allPoints()) point.offset(change as Partial<Coordinates>);
    } else if (mode & turning) {
      for (const point of this.allPoints()) turn(point, this.centerPoint, change as Turn);
    }
  }

  copy(): Plot {
    const plot = new Plot();
    plot.controlPoints = this.controlPoints.map(point => point.copy());
    plot.rotatePoint = this.rotatePoint.copy();
    plot.centerPoint = this.centerPoint.copy();
    return plot;
  }

  private allPoints(): Point[] {
    return [...this.controlPoints, this.rotatePoint, this.centerPoint];
  }
}

function turn(point: Point, { x, y }: Coordinates, { cos, sin }: Turn) {
  const [dx, dy] = [point.x - x, point.y - y];
  point.x = x + dx * cos - dy * sin;
  point.y = y + dx * sin + dy * cos;
}
