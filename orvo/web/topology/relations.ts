import type { Geometry } from '../../geometry/geometry';
import { post, rebuilt } from '../call';
import { callbackClient } from '../callback-client';
import { geoClient } from '../geo-client';
import { ITopologicalRelationService, IWTRSService } from './interfaces';
import { TopologicalGeometry } from './records';
import { type TopologicalRelation, TopoRelationType } from './relation-types';

/** A geometry may carry something of the caller's, which comes back with the answer. */
type Subject = Geometry & { target?: unknown };

const judged =
  (relation: string) => (geometry: Subject | null | undefined, otherGeometry: Geometry) => ({
    ...post<boolean>(relation, {}, [geometry, otherGeometry]),
    besides: geometry ? [geometry.target] : [],
  });

/** Has a server tell how two geometries lie to each other. */
export class RestTopologicalRelationService extends callbackClient(ITopologicalRelationService, {
  contains: judged('contains'),
  crosses: judged('crosses'),
  disjoint: judged('disjoint'),
  equals: judged('equals'),
  intersects: judged('intersects'),
  overlaps: judged('overlaps'),
  touches: judged('touches'),
  within: judged('within'),
  /** Tells all relations of a list at once. */
  judgeTopoRelation: (geometry: Geometry, otherGeometry: Geometry, topoRelationList: unknown) =>
    post(
      'judgeTopoRelation',
      { topoRelationList },
      [geometry, otherGeometry],
      rebuilt<TopologicalRelation>,
    ),
}) {}

const relation = (topoRelation: number) => (geometry: Geometry, otherGeometry: Geometry) =>
  post('relation', { topoRelation }, new TopologicalGeometry({ geometry, otherGeometry }));

const { Contains, Crosses, Disjoint, Equals, Intersects, Overlaps, Touches, Within } =
  TopoRelationType;

/** The same as a service of the GIS server. */
export class RestWTRSService extends geoClient('wtrs', IWTRSService, {
  contains: relation(Contains),
  crosses: relation(Crosses),
  disjoint: relation(Disjoint),
  equals: relation(Equals),
  intersects: relation(Intersects),
  overlaps: relation(Overlaps),
  touches: relation(Touches),
  within: relation(Within),
}) {
  /** Lists the relations that hold, of those that were asked for. */
  async judgeTopoRelation(
    geometry: Geometry,
    otherGeometry: Geometry,
    topoRelationList: unknown,
  ): Promise<number[]> {
    const pair = new TopologicalGeometry({ geometry, otherGeometry });
    const held = await this._ask(post<number>('judgeTopoRelation', { topoRelationList }, pair));
    return Object.values(TopoRelationType).filter(flag => flag & held);
  }
}
