import type { Coordinates } from '../../geometry/coordinates';
import { distance } from '../../geometry/point-list';
import { axis, chord, closed, direction } from './plane';

/** A line that symbols measure, cut and mark. Cuts are at fractions of its length. */
export class Route {
  readonly length: number;
  readonly start: Coordinates;
  readonly end: Coordinates;
  /** How long the way to each point is. */
  private readonly reached: number[] = [0];

  constructor(readonly points: Coordinates[]) {
    for (let i = 1; i < points.length; i++) {
      this.reached.push(this.reached[i - 1] + distance(points[i - 1], points[i]));
    }
    this.length = this.reached.at(-1)!;
    this.start = points[0];
    this.end = points.at(-1)!;
  }

  at(fraction: number): Coordinates {
    return this.find(fraction * this.length).place;
  }

  /** Draws from a cut in the direction that the line has there. */
  axisAt(fraction: number, unit = 1) {
    const { place, next } = this.find(fraction * this.length);
    return axis(place, direction(this.points[next - 1], this.points[next] ?? place), unit);
  }

  /** The stretch up to a cut. */
  before(fraction: number): Coordinates[] {
    return this.stretch(0, fraction);
  }

  /** The stretch from a cut on. */
  after(fraction: number): Coordinates[] {
    return this.stretch(fraction, 1);
  }

  /** The stretch between two cuts. */
  stretch(from: number, to: number): Coordinates[] {
    // A point that lies on a cut, but for the last bits, isn't wanted twice.
    const slack = this.length * 1e-12;
    const [start, end] = [from * this.length + slack, to * this.length - slack];
    const inside = this.points.filter((_, i) => this.reached[i] > start && this.reached[i] < end);
    return [this.at(from), ...inside, this.at(to)];
  }

  /** The place at a distance from the start, and the index of the first point at or beyond it. */
  find(along: number): { place: Coordinates; next: number } {
    const { points, reached } = this;
    let [low, high] = [1, points.length - 1];
    while (low < high) {
      const middle = (low + high) >> 1;
      if (reached[middle] < along) low = middle + 1;
      else high = middle;
    }
    if (along <= 0 || points.length < 2) return { place: this.start, next: 1 };
    if (along >= this.length) return { place: this.end, next: points.length - 1 };
    const [from, to] = [points[low - 1], points[low]];
    const part = (along - reached[low - 1]) / (reached[low] - reached[low - 1]);
    return {
      place: { x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part },
      next: low,
    };
  }

  /** Half the width of the usual arrow head; signs along the line are often measured by it. */
  headWidth(scale: number): number {
    return (this.length * scale * 4) / 210;
  }

  /**
   * The ring of the arrow head that most symbols end in: a dart with its notch on the end of the
   * line and its tip beyond.
   */
  head(halfWidth: number): Coordinates[] {
    const dart = chord(this.at(12.7 / 13), this.end, halfWidth);
    return closed(dart([0, 1], [2.5, 0], [0, -1], [1, 0]));
  }
}
