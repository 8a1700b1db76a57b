import * as differences from '../core/differences';

export type Coordinates = { x: number; y: number; z?: number };
export type Vector = Required<Coordinates>;
export type Position = [x: number, y: number];

/** Coordinates that services don't know arrive as null. */
export const isNumber = (value: unknown) => typeof value === 'number' && !Number.isNaN(value);

/** As a number, also what hosts read from a form. What is unset isn't at zero: it is no number. */
export const exact = (value: unknown) =>
  typeof value === 'number' ? value : Number(value || Number.NaN);

/** "1 2", as a coordinate pair stands in well-known text. Without digits, or with 0, it is exact. */
export function pairText(point: Coordinates, digits?: number): string {
  const x = exact(point.x);
  const y = exact(point.y);
  return digits ? `${x.toFixed(digits)} ${y.toFixed(digits)}` : `${x} ${y}`;
}

/** [1, 2], as a position stands in GeoJSON. Without digits, or with 0, it is exact. */
export function position(point: Coordinates, digits?: number): Position {
  const x = exact(point.x);
  const y = exact(point.y);
  if (!digits) return [x, y];
  const texts = [x.toFixed(digits), y.toFixed(digits)];
  return (differences.roundedToTexts ? texts : texts.map(Number)) as Position;
}
