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
      const crossing = crossingOf(segment, other);
      segment.marks.push(crossing);
      other.marks.push(crossing);
      crossings.push(crossing);
    }
    near.push(segment);
  }
  return crossings;
}

/** Whether they go through each other, and not only up to or from a corner. */
const areCrossed = (a: Segment, b: Segment) =>
  a.max.y >= b.min.y &&
  b.max.y >= a.min.y &&
  sideOf(a, b.from) * sideOf(a, b.to) < 0 &&
  sideOf(b, a.from) * sideOf(b, a.to) < 0 &&
  ![b.from, b.to].some(corner => passes(a, corner)) &&
  ![a.from, a.to].some(corner => passes(b, corner));

/** Several segments that cross in one place get one corner there, however each pair is rounded. */
function crossingOf(a: Segment, b: Segment): Coordinate {
  const { x, y } = CGAlgorithmsDD.intersection(a.from, a.to, b.from, b.to);
  const isHere = (mark: Coordinate) => Math.abs(mark.x - x) < 2 && Math.abs(mark.y - y) < 2;
  return (
    a.marks.find(isHere) ?? b.marks.find(isHere) ?? new Coordinate(Math.round(x), Math.round(y))
  );
}

function markPassed(fromWest: Segment[], corners: Coordinate[]) {
  let near: Segment[] = [];
  let next = 0;
  for (const corner of corners) {
    near = near.filter(({ max }) => max.x >= corner.x);
    for (; next < fromWest.length && fromWest[next]!.min.x <= corner.x; next++) {
      near.push(fromWest[next]!);
    }
    for (const segment of near) if (passes(segment, corner)) segment.marks.push(corner);
  }
}

/**
 * Whether a corner lies on a segment. Rounding has moved both by up to half a unit along each axis,
 * so they may be a whole one apart.
 */
function passes(segment: Segment, corner: Coordinate): boolean {
  const { from, to, min, max } = segment;
  const { x, y } = corner;
  if (x < min.x || x > max.x || y < min.y || y > max.y) return false;
  const unit = Math.abs(to.x - from.x) + Math.abs(to.y - from.y);
  return Math.abs(sideOf(segment, corner)) <= unit;
}

/** Positive to the left of a segment, negative to the right; grows with the distance. */
const sideOf = ({ from, to }: Segment, { x, y }: Coordinate) =>
  (to.x - from.x) * (y - from.y) - (to.y - from.y) * (x - from.x);

function cornersAlong({ from, to, marks }: Segment): Coordinate[] {
  const along = ({ x, y }: Coordinate) =>
    (to.x - from.x) * (x - from.x) + (to.y - from.y) * (y - from.y);
  return [from, ...marks.sort((a, b) => along(a) - along(b))];
}
