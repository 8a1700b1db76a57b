import { CGAlgorithmsDD, Coordinate } from './jsts';

type Segment = {
  from: Coordinate;
  to: Coordinate;
  min: { x: number; y: number };
  max: { x: number; y: number };
  /** the places where it gets a corner */
  marks: Coordinate[];
};

/**
 * Gives lines in whole numbers a corner wherever they meet, which is then a corner of both. Repeated
 * corners go.
 */
export function markMeetings(lines: Coordinate[][]): Coordinate[][] {
  const segments = lines.map(segmentsOf);
  const fromWest = segments.flat().sort((a, b) => a.min.x - b.min.x);
  const corners = [...lines.flat(), ...markCrossings(fromWest)].sort((a, b) => a.x - b.x);
  markPassed(fromWest, corners);
  return lines.map((line, i) => {
    const marked = [...segments[i]!.flatMap(cornersAlong), ...line.slice(-1)];
    return marked.filter((corner, j) => !j || !corner.equals2D(marked[j - 1]!));
  });
}

function segmentsOf(line: Coordinate[]): Segment[] {
  return line.slice(1).map((to, i) => {
    const from = line[i]!;
    const min = { x: Math.min(from.x, to.x), y: Math.min(from.y, to.y) };
    const max = { x: Math.max(from.x, to.x), y: Math.max(from.y, to.y) };
    return { from, to, min, max, marks: [] };
  });
}

function markCrossings(fromWest: Segment[]): Coordinate[] {
  const crossings: Coordinate[] = [];
  let near: Segment[] = [];
  for (const segment of fromWest) {
    near = near.filter(({ max }) => max.x >= segment.min.x);
    for (const other of near) {
      if (!areCrossed(segment, other)) continue;
      // Other segments through this place have to come to the very same numbers.
      const { x, y } = CGAlgorithmsDD.intersection(segment.from, segment.to, other.from, other.to);
      const crossing = new Coordinate(Math.round(x), Math.round(y));
      segment.marks.push(crossing);
      other.marks.push(crossing);
      crossings.push(crossing);
    }
    near.push(segment);
  }
  return crossings;
}

const areCrossed = (a: Segment, b: Segment) =>
  a.max.y >= b.min.y &&
  b.max.y >= a.min.y &&
  sideOf(a, b.from) * sideOf(a, b.to) < 0 &&
  sideOf(b, a.from) * sideOf(b, a.to) < 0;

/** Marks corners on the segments that pass them so closely that no whole number lies between. */
function markPassed(fromWest: Segment[], corners: Coordinate[]) {
  let near: Segment[] = [];
  let next = 0;
  for (const corner of corners) {
    const { x, y } = corner;
    near = near.filter(({ max }) => max.x >= x);
    for (; next < fromWest.length && fromWest[next]!.min.x <= x; next++) near.push(fromWest[next]!);
    for (const segment of near) {
      const { from, to, min, max } = segment;
      if (max.x < x || min.y > y || max.y < y) continue;
      const reach = (Math.abs(to.x - from.x) + Math.abs(to.y - from.y)) / 2;
      if (Math.abs(sideOf(segment, corner)) <= reach) segment.marks.push(corner);
    }
  }
}

/** Positive to the left of a segment, negative to the right; grows with the distance. */
const sideOf = ({ from, to }: Segment, { x, y }: Coordinate) =>
  (to.x - from.x) * (y - from.y) - (to.y - from.y) * (x - from.x);

function cornersAlong({ from, to, marks }: Segment): Coordinate[] {
  const along = ({ x, y }: Coordinate) =>
    (to.x - from.x) * (x - from.x) + (to.y - from.y) * (y - from.y);
  return [from, ...marks.sort((a, b) => along(a) - along(b))];
}
