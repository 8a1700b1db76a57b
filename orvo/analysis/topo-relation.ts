import {
  booleanContains,
  booleanCrosses,
  booleanDisjoint,
  booleanEqual,
  booleanOverlap,
  booleanTouches,
  booleanWithin,
  intersect,
} from '@turf/turf';
import type { Feature } from 'geojson';
import type { Geometry } from '../geometry/geometry';
import type { IProjectService } from '../measure/i-project-service';
import { ProjectService } from '../measure/project-service';
import { lonePart, together } from './features';
import { ITopoRelation } from './i-topo-relation';
import { TfGeometryConvertor } from './tf-geometry-convertor';

/** Compares geometries on the device; no answer for kinds that the library doesn't know. */
export class TopoRelation extends ITopoRelation {
  _convertor: TfGeometryConvertor;

  constructor(options?: { projectService?: IProjectService }) {
    super(options);
    const projectService = options?.projectService ?? new ProjectService();
    this._convertor = new TfGeometryConvertor({ projectService });
  }

  override contains(geometry: Geometry, other: Geometry): boolean | undefined {
    return this.relate(geometry, other, booleanContains);
  }

  override crosses(geometry: Geometry, other: Geometry): boolean | undefined {
    return this.relate(geometry, other, booleanCrosses);
  }

  override disjoint(geometry: Geometry, other: Geometry): boolean | undefined {
    return this.relate(geometry, other, booleanDisjoint);
  }

  override equal(geometry: Geometry, other: Geometry): boolean | undefined {
    return this.relate(geometry, other, booleanEqual);
  }

  override overlap(geometry: Geometry, other: Geometry): boolean | undefined {
    return this.relate(geometry, other, booleanOverlap);
  }

  override within(geometry: Geometry, other: Geometry): boolean | undefined {
    return this.relate(geometry, other, booleanWithin);
  }

  /** Whether they meet and share nothing but boundary. */
  override touches(geometry: Geometry, other: Geometry): boolean | undefined {
    return this.relate(geometry, other, (a, b) => {
      if (!isArea(a) || !isArea(b)) return booleanTouches(a, b);
      return !booleanDisjoint(a, b) && !intersect(together(a, b));
    });
  }

  override intersect(geometry: Geometry, other: Geometry): boolean | undefined {
    return this.relate(geometry, other, (a, b) => !booleanDisjoint(a, b));
  }

  private relate(
    geometry: Geometry,
    other: Geometry,
    predicate: (a: Feature, b: Feature) => boolean,
  ): boolean | undefined {
    const a = this._convertor.toGeometry(geometry);
    const b = this._convertor.toGeometry(other);
    return a && b && predicate(lonePart(a), lonePart(b));
  }
}

const isArea = ({ geometry }: Feature) => geometry.type.endsWith('Polygon');
