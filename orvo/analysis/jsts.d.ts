import type { Part } from './parts';

/** What the SDK uses of the library, which has no types of its own. */

export type Shape = {
  /** 0 for points, 1 for lines, 2 for areas */
  getDimension(): number;
  isEmpty(): boolean;
  getArea(): number;
  getNumGeometries(): number;
  getGeometryN(index: number): Shape;
  getEnvelope(): Shape;
  getEnvelopeInternal(): Box;
  getCoordinates(): Coordinate[];
  /** Winds shells clockwise and holes against them. */
  normalize(): void;
};

type Box = { intersects(other: Box): boolean };

/** A closed line. */
export type Ring = { isRing: true };

export type Polygon = Shape & {
  getExteriorRing(): Ring;
  getNumInteriorRing(): number;
  getInteriorRingN(index: number): Ring;
};

export class Coordinate {
  constructor(x: number, y: number);
  x: number;
  y: number;
  equals2D(other: Coordinate): boolean;
}

/** Works with twice as many digits. */
export const CGAlgorithmsDD: {
  /** Where two lines cross that aren't parallel. */
  intersection(from: Coordinate, to: Coordinate, from2: Coordinate, to2: Coordinate): Coordinate;
};

/** Where a place lies to a ring. */
export const Location: { INTERIOR: number; EXTERIOR: number };

export const PointLocation: {
  locateInRing(place: Coordinate, ring: Coordinate[]): number;
};

export const SimplePointInAreaLocator: {
  /** Also for a place on the boundary. */
  isContained(place: Coordinate, area: Shape): boolean;
};

export class GeometryFactory {
  createPoint(coordinate: Coordinate): Shape;
  createLineString(coordinates: Coordinate[]): Shape;
  createLinearRing(coordinates: Coordinate[]): Ring;
  createPolygon(shell: Ring, holes: Ring[]): Shape;
  /** A lone piece or a multi-shape. */
  buildGeometry(pieces: ArrayList<Shape>): Shape;
  createGeometryCollection(shapes: Shape[]): Shape;
}

export class GeoJSONWriter {
  write(shape: Shape): Part;
}

export const OverlayOp: {
  [operation in 'union' | 'intersection' | 'difference' | 'symDifference']: (
    a: Shape,
    b: Shape,
  ) => Shape;
};

export const RelateOp: {
  relate(a: Shape, b: Shape): Matrix;
};

export type Matrix = {
  /**
   * The dimension of what two places have in common, -1 for nothing. A place is 0 for the inside, 1
   * for the boundary and 2 for what lies outside.
   */
  get(placeInA: number, placeInB: number): number;
  isIntersects(): boolean;
};

export const BufferOp: {
  bufferOp(shape: Shape, distance: number, cornersInQuadrant: number): Shape;
};

/** Made once for many distances from one shape's lines and points. */
export class IndexedFacetDistance {
  constructor(shape: Shape);
  distance(line: Ring): number;
}

export class ConvexHull {
  constructor(shape: Shape);
  getConvexHull(): Shape;
}

export class ArrayList<Item> {
  array: Item[];
  add(item: Item): void;
  addAll(items: Item[]): void;
}
