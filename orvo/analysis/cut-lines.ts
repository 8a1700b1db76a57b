/*
 * Puts lines and blades on one grid, so that they share a corner wherever they meet, then splits
 * the lines there.
 */
import type { Position } from 'geojson';
import { Grid, placeOf } from './grid';
import { linesOf, type Part, pointsOf, polygonsOf } from './parts';

/** The pieces of all lines among the parts, in order. */
export function cutLines(parts: Part[], blades: Part[]): Position[][] {
  const grid = new Grid([...parts, ...blades]);
  const edges = [...blades.flatMap(linesOf), ...blades.flatMap(polygonsOf).flat()];
  const cuts = new Set(
    [...edges.flatMap(edge => grid.along(edge)), ...blades.flatMap(pointsOf).map(grid.corner)].map(
      placeOf,
    ),
  );
  return parts.flatMap(linesOf).flatMap(line => {
    const corners = grid.along(line);
    // A cut at the start would leave an empty piece; the last corner closes the rest.
    const ends = corners.flatMap((corner, i) =>
      i && (cuts.has(placeOf(corner)) || i === corners.length - 1) ? [i] : [],
    );
    // Ends 2 and 4 give corners 0 to 2 and 2 to 4: neighbours share the cut.
    return ends.map((end, i) => grid.positions(corners.slice(ends[i - 1] ?? 0, end + 1)));
  });
}
