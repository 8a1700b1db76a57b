/** Which values a position holds. */
export const GeometryLayout = {
  XY: 0,
  XYZ: 1,
  XYM: 2,
  XYZM: 3,
} as const;
