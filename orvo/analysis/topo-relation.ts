import type { Geometry } from '../geometry/geometry';
import type { IProjectService } from '../measure/i-project-service';
import { ProjectService } from '../measure/project-service';
import { ITopoRelation } from './interfaces';
import { relatePoint } from './lone-point';
import { partsOfBoth } from './parts';
import { type Relation, relate } from './relate';
import { TfGeometryConvertor } from './tf-geometry-convertor';

/**
 * Compares geometries on the device, in the spatial reference of the first. A bag counts as all that
 * its members cover. No answer for kinds that can't be compared, such as solids.
 */
export class TopoRelation extends ITopoRelation {
  _convertor: TfGeometryConvertor;

  constructor(options?: { projectService?: IProjectService }) {
    super(options);
    const projectService = options?.projectService ?? new ProjectService();
    this._convertor = new TfGeometryConvertor({ projectService });
  }

  /** Whether the other lies in the geometry, and not only along its boundary. */
  contains(geometry: Geometry, other: Geometry): boolean | undefined {
    return this.relate(geometry, other, ({ shared, otherLeaves }) => shared >= 0 && !otherLeaves);
  }

  /** Whether one passes through the other: a line through an area or through another line. */
  crosses(geometry: Geometry, other: Geometry): boolean | undefined {
    return this.relate(
      geometry,
      other,
      ({ shared, leaves, otherLeaves, sizes: [size, otherSize] }) => {
        if (size === otherSize) return size === 1 && shared === 0;
        return shared >= 0 && (size < otherSize ? leaves : otherLeaves);
      },
    );
  }

  disjoint(geometry: Geometry, other: Geometry): boolean | undefined {
    return this.relate(geometry, other, ({ meet }) => !meet);
  }

  equal(geometry: Geometry, other: Geometry): boolean | undefined {
    return this.relate(
      geometry,
      other,
      ({ meet, leaves, otherLeaves }) => meet && !leaves && !otherLeaves,
    );
  }

  /** Whether two of one kind have a part in common and each has one of its own. */
  overlap(geometry: Geometry, other: Geometry): boolean | undefined {
    return this.relate(
      geometry,
      other,
      ({ shared, leaves, otherLeaves, sizes }) =>
        leaves && otherLeaves && sizes.every(size => size === shared),
    );
  }

  /** Whether the geometry lies in the other, and not only along its boundary. */
  within(geometry: Geometry, other: Geometry): boolean | undefined {
    return this.relate(geometry, other, ({ shared, leaves }) => shared >= 0 && !leaves);
  }

  /** Whether they meet, but with nothing of their insides. */
  touches(geometry: Geometry, other: Geometry): boolean | undefined {
    return this.relate(geometry, other, ({ meet, shared }) => meet && shared < 0);
  }

  intersect(geometry: Geometry, other: Geometry): boolean | undefined {
    return this.relate(geometry, other, ({ meet }) => meet);
  }

  private relate(
    geometry: Geometry,
    other: Geometry,
    holds: (relation: Relation) => boolean,
  ): boolean | undefined {
    const known = relatePoint(geometry, other, this._convertor);
    if (known) return holds(known);
    const parts = partsOfBoth(geometry, other, this._convertor);
    return parts && holds(relate(...parts));
  }
}
