import { simplify } from '@turf/simplify';
import type { Position } from 'geojson';
import { GeometryFactory } from '../formats/geometry-factory';
import type { Geometry } from '../geometry/geometry';
import { EnumSpatialReference } from '../geometry/spatial-reference';
import type { IProjectService } from '../measure/i-project-service';
import { ProjectService } from '../measure/project-service';
import { buffer } from './buffer';
import {
  boxAround,
  type Cover,
  coverOf,
  difference,
  hullAround,
  intersection,
  join,
} from './cover';
import { cutLines } from './cut-lines';
import { Grid } from './grid';
import { ITopoOperation } from './interfaces';
import { codeOf, linesOf, type Part, partsOf, partsOfBoth, polygonsOf } from './parts';
import { TfGeometryConvertor } from './tf-geometry-convertor';

const { EPSG4326 } = EnumSpatialReference;

/** In degrees. A tolerance that is given once holds for all later calls. */
const simplifySettings = { tolerance: 0.01, highQuality: false };

/**
 * Builds geometries on the device, in the first geometry's spatial reference. A bag counts as all
 * that its members cover. Nothing comes of kinds that can't be worked on, such as solids, and of
 * empty results.
 */
export class TopoOperation extends ITopoOperation {
  _projectService: IProjectService;
  _convertor: TfGeometryConvertor;

  constructor(options?: { projectService?: IProjectService }) {
    super(options);
    this._projectService = options?.projectService ?? new ProjectService();
    this._convertor = new TfGeometryConvertor({ projectService: this._projectService });
  }

  /** The rings of an area as lines. */
  boundary(geometry: Geometry): Geometry | undefined {
    return this.change(geometry, parts => {
      const rings = parts.flatMap(polygonsOf).flat();
      if (rings.length > 1) return [{ type: 'MultiLineString', coordinates: rings }];
      return rings.map(lineAlong);
    });
  }

  /** @param distance in metres */
  buffer(geometry: Geometry, distance: number): Geometry | undefined {
    // In degrees, rooms on both sides of a wall no longer meet exactly.
    const whole = this.change(geometry, joined);
    return whole && this.changeInDegrees(whole, parts => buffer(parts, distance));
  }

  /** @param tolerance in degrees; stays in force for all later calls */
  simplify(geometry: Geometry, tolerance?: number): Geometry | undefined {
    simplifySettings.tolerance = tolerance ?? simplifySettings.tolerance;
    return this.changeInDegrees(geometry, parts => parts.map(simplified));
  }

  convexHull(geometry: Geometry): Geometry | undefined {
    return this.combine(geometry, geometry, hullAround);
  }

  difference(geometry: Geometry, other: Geometry): Geometry | undefined {
    return this.combine(geometry, other, difference);
  }

  /** What both cover. Areas that only touch share nothing. */
  intersect(geometry: Geometry, other: Geometry): Geometry | undefined {
    return this.combine(geometry, other, intersection);
  }

  union(geometry: Geometry, other: Geometry): Geometry | undefined {
    return this.combine(geometry, other, (a, b) => join(a, b, 'union'));
  }

  /** What only one of the two covers. */
  symmetricDifference(geometry: Geometry, other: Geometry): Geometry | undefined {
    return this.combine(geometry, other, (a, b) => join(a, b, 'symDifference'));
  }

  /** What lies in the box around the other geometry. */
  clip(geometry: Geometry, other: Geometry): Geometry | undefined {
    return this.combine(geometry, other, (a, b) => intersection(a, boxAround(b)));
  }

  /** The pieces of a line; one that the other geometry doesn't meet stays whole. */
  cut(geometry: Geometry, other: Geometry): Geometry[] | undefined {
    const parts = partsOfBoth(geometry, other, this._convertor);
    const pieces = parts && cutLines(...parts);
    return pieces?.map(piece => this.write([lineAlong(piece)], codeOf(geometry))!);
  }

  private combine(
    geometry: Geometry,
    other: Geometry,
    operate: (cover: Cover, otherCover: Cover) => Cover,
  ): Geometry | undefined {
    const parts = partsOfBoth(geometry, other, this._convertor);
    if (!parts) return undefined;
    const grid = new Grid(parts.flat());
    const [cover, otherCover] = parts.map(each => coverOf(each, grid));
    const result = operate(cover!, otherCover!).map(shape => grid.partFrom(shape));
    return this.write(result, codeOf(geometry));
  }

  private change(
    geometry: Geometry,
    operate: (parts: Part[]) => Part[],
    code = codeOf(geometry),
  ): Geometry | undefined {
    const parts = partsOf(geometry, code ?? null, this._convertor);
    return parts && this.write(operate(parts), code);
  }

  private changeInDegrees(
    geometry: Geometry,
    operate: (parts: Part[]) => Part[],
  ): Geometry | undefined {
    const changed = this.change(geometry, operate, EPSG4326);
    return this._projectService.transform(changed, codeOf(geometry)!);
  }

  private write(parts: Part[], code: number | undefined): Geometry | undefined {
    if (!parts.length) return undefined;
    const record = parts.length > 1 ? { type: 'GeometryCollection', geometries: parts } : parts[0]!;
    if (code === EPSG4326) return this._convertor.fromGeometry(record) ?? undefined;
    return GeometryFactory.createGeometryFromGeoJson(record, code) ?? undefined;
  }
}

/** What the parts cover together. */
function joined(parts: Part[]): Part[] {
  const grid = new Grid(parts);
  return coverOf(parts, grid).map(shape => grid.partFrom(shape));
}

function simplified(part: Part): Part {
  // The library adds a missing point to lines that have only one.
  if (!part.coordinates.length || linesOf(part).some(line => line.length < 2)) return part;
  try {
    return simplify(part, simplifySettings);
  } catch {
    return part; // The library refuses rings without an area.
  }
}

const lineAlong = (coordinates: Position[]): Part => ({ type: 'LineString', coordinates });
