import {
  bbox,
  bboxClip,
  buffer,
  combine,
  convex,
  difference,
  feature,
  flatten,
  intersect,
  lineSplit,
  polygonToLine,
  simplify,
  union,
} from '@turf/turf';
import type { Feature, LineString, Polygon } from 'geojson';
import type { Geometry } from '../geometry/geometry';
import type { IProjectService } from '../measure/i-project-service';
import { ProjectService } from '../measure/project-service';
import { type Area, together } from './features';
import { ITopoOperation } from './i-topo-operation';
import { TfGeometryConvertor } from './tf-geometry-convertor';

const bufferSettings = { units: 'kilometers' } as const;
/** In degrees. A tolerance that is given once holds for all later calls. */
const simplifySettings = { tolerance: 0.01, highQuality: false };

/**
 * Builds geometries on the device. Results are in the first geometry's spatial reference; nothing
 * comes of kinds that the library doesn't know, and of empty results.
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
  override boundary(geometry: Geometry): Geometry | undefined {
    return this.build([geometry], area => {
      const lines = polygonToLine(area as Area);
      return lines.type === 'Feature' ? lines : combine(lines).features[0];
    });
  }

  /** @param distance in metres */
  override buffer(geometry: Geometry, distance: number): Geometry | undefined {
    return this.build([geometry], shape => buffer(shape, distance / 1000, bufferSettings));
  }

  /** @param tolerance in degrees; stays in force for all later calls */
  override simplify(geometry: Geometry, tolerance?: number): Geometry | undefined {
    simplifySettings.tolerance = tolerance ?? simplifySettings.tolerance;
    return this.build([geometry], shape => simplify(shape, simplifySettings));
  }

  override convexHull(geometry: Geometry): Geometry | undefined {
    return this.build([geometry], shape => convex(shape));
  }

  override difference(geometry: Geometry, other: Geometry): Geometry | undefined {
    return this.build([geometry, other], (a, b) => difference(together(a, b)));
  }

  override intersect(geometry: Geometry, other: Geometry): Geometry | undefined {
    return this.build([geometry, other], (a, b) => intersect(together(a, b)));
  }

  override union(geometry: Geometry, other: Geometry): Geometry | undefined {
    return this.build([geometry, other], (a, b) => union(together(a, b)));
  }

  /** What only one of the two covers. */
  override symmetricDifference(geometry: Geometry, other: Geometry): Geometry | undefined {
    return this.build([geometry, other], (a, b) => {
      const whole = union(together(a, b));
      const shared = intersect(together(a, b));
      return whole && shared ? difference(together(whole, shared)) : whole;
    });
  }

  /** What lies in the box around the other geometry. */
  override clip(geometry: Geometry, other: Geometry): Geometry | undefined {
    return this.build([geometry, other], (a, b) => {
      const clipped = bboxClip(a as Area, bbox(b)).geometry as Polygon;
      // Of what lies outside, the library leaves empty parts.
      const coordinates = clipped.coordinates.filter(part => part.length);
      return coordinates.length ? feature({ ...clipped, coordinates }) : undefined;
    });
  }

  /** The pieces of a line; one that the other geometry doesn't meet stays whole. */
  override cut(geometry: Geometry, other: Geometry): Geometry[] | undefined {
    return this.buildAll([geometry, other], (a, b) =>
      flatten(a as Feature<LineString>).features.flatMap(line => {
        const pieces = lineSplit(line, b as Area).features;
        return pieces.length ? pieces : [line];
      }),
    );
  }

  private build(
    geometries: Geometry[],
    operate: (...features: Feature[]) => Feature | null | undefined,
  ): Geometry | undefined {
    return this.buildAll(geometries, (...features) => [operate(...features)])?.[0];
  }

  private buildAll(
    geometries: Geometry[],
    operate: (...features: Feature[]) => (Feature | null | undefined)[],
  ): Geometry[] | undefined {
    const features = geometries.map(geometry => this._convertor.toGeometry(geometry));
    if (!features.every(feature => !!feature)) return undefined;
    const code = geometries[0]!.getSpatialReference();
    return operate(...features)
      .map(result => this._convertor.fromGeometry(result?.geometry))
      .filter(result => !!result)
      .map(result => this._projectService.transform(result, code)!);
  }
}
