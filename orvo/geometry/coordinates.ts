export type Coordinates = { x: number; y: number; z?: number };
export type Vector = Required<Coordinates>;
export type Position = [x: number, y: number];

/** @param digits decimals to round to; 0 or none leaves the number as it is */
function numberText(value: number, digits?: number): string {
  return digits ? value.toFixed(digits) : String(value);
}

/** "1 2", as a coordinate pair stands in well-known text. */
export function pairText({ x, y }: Coordinates, digits?: number): string {
  return `${numberText(x, digits)} ${numberText(y, digits)}`;
}

/** [1, 2], as a position stands in GeoJSON. */
export function position({ x, y }: Coordinates, digits?: number): Position {
  return [Number(numberText(x, digits)), Number(numberText(y, digits))];
}
