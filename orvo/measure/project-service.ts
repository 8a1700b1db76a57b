import type { Vector } from '../geometry/coordinates';
import type { Geometry } from '../geometry/geometry';
import { GeometryBag } from '../geometry/geometry-bag';
import { GeometryType } from '../geometry/geometry-type';
import { mapPoints } from '../geometry/map-points';
import { Point } from '../geometry/point';
import { IProjectService } from './i-project-service';
import { projection } from './projections';

/** Projects on the device, with the projection library. */
export class ProjectService extends IProjectService {
  /**
   * The geometry in another spatial reference. The very geometry comes back when it is there
   * already or is of a kind that isn't projected, such as a bare ring.
   */
  override transform(geometry: Geometry | null | undefined, code: number): Geometry | undefined {
    if (!geometry) return undefined;
    const source = geometry.getSpatialReference();
    if (!source) console.warn('A geometry to project has no spatial reference.');
    if (!code) console.warn('There is no spatial reference to project to.');
    if (String(source) === String(code)) return geometry;
    const options = { spatialReference: code };
    if (geometry.getGeometryType() === GeometryType.GeometryBag) {
      const bag = new GeometryBag(options);
      bag.geometries = (geometry as GeometryBag).geometries.map(
        member => this.transform(member, code)!,
      );
      return bag;
    }
    const project = ({ x, y, z }: Vector) => {
      const [px, py] = projection(source, code)([x, y]);
      return new Point({ x: px, y: py, z, spatialReference: code });
    };
    return mapPoints(geometry, project, options) ?? geometry;
  }
}
