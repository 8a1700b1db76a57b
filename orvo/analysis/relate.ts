import { type Cover, coverOf, rest } from './cover';
import { Grid } from './grid';
import { RelateOp } from './jsts';
import { extentOf, type Part } from './parts';

/** How two geometries lie to each other. */
export type Relation = {
  meet: boolean;
  /** the dimension of what their insides have in common, -1 for nothing */
  shared: number;
  /** whether part of the first lies outside the other */
  leaves: boolean;
  otherLeaves: boolean;
  /** the dimension of each */
  sizes: [number, number];
};

const [inside, outside] = [0, 2];

export function relate(parts: Part[], otherParts: Part[]): Relation {
  if (areFarApart(parts, otherParts)) {
    return { meet: false, shared: -1, leaves: true, otherLeaves: true, sizes: [0, 0] };
  }
  const grid = new Grid([...parts, ...otherParts]);
  const [a, b] = [coverOf(parts, grid), coverOf(otherParts, grid)];
  const matrices = a.map(shape => b.map(other => RelateOp.relate(shape, other)));
  const pairs = matrices.flat();
  return {
    meet: pairs.some(matrix => matrix.isIntersects()),
    shared: Math.max(-1, ...pairs.map(matrix => matrix.get(inside, inside))),
    leaves: anyLeaves(a, b, (i, j) => matrices[i]![j]!.get(inside, outside) >= 0),
    otherLeaves: anyLeaves(b, a, (i, j) => matrices[j]![i]!.get(outside, inside) >= 0),
    sizes: [sizeOf(a), sizeOf(b)],
  };
}

/**
 * Most pairs in a long list are, and need no closer look. What has an unknown coordinate is far from
 * everything.
 */
function areFarApart(parts: Part[], otherParts: Part[]): boolean {
  const [box, otherBox] = [extentOf(parts), extentOf(otherParts)];
  return (['x', 'y'] as const).some(axis => {
    const [a, b] = [box[axis], otherBox[axis]];
    const rounding = 1e-12 * Math.abs(a.max);
    return !(a.min <= b.max + rounding && b.min <= a.max + rounding);
  });
}

const sizeOf = (cover: Cover) => cover[0]?.getDimension() ?? -1;

/** A line may lie partly in the other's area and partly along its lines: only both together hold it. */
function anyLeaves(a: Cover, b: Cover, leaves: (i: number, j: number) => boolean): boolean {
  return a.some(
    (shape, i) => b.every((_, j) => leaves(i, j)) && (b.length < 2 || !rest(shape, b).isEmpty()),
  );
}
