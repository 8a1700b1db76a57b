import { optional, record } from '../../core/record';

/** Each relation is a bit, so that a number can hold several. */
export const TopoRelationType = {
  Contains: 1,
  Crosses: 2,
  Disjoint: 4,
  Equals: 8,
  Intersects: 16,
  Overlaps: 32,
  Touches: 64,
  Within: 128,
};

export const TopologicalRelationType = TopoRelationType;

/** The relations that two geometries have. */
export class TopologicalRelation extends record({
  $type: 'TopologicalRelation',
  relations: optional<number>(),
}) {
  /** Other than 0 when the relation is among them. */
  contains(relation: number): number {
    return relation & this.relations!;
  }
}
