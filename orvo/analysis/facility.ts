import { optional, record } from '../core/record';

/** A named place that network analysis can lead to, in coordinates of the map. */
export class Facility extends record({
  name: optional<string>(),
  x: optional<number>(),
  y: optional<number>(),
}) {
  declare x: number;
  declare y: number;
}
