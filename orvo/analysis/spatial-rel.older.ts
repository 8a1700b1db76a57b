/** The relations that a spatial query can ask for, as the older services know them. */
export const SpatialRel = {
  Contains: 0,
  Crosses: 1,
  Disjoint: 2,
  Equals: 3,
  Intersects: 4,
  Overlaps: 5,
  Touches: 6,
  Within: 7,
} as const;
