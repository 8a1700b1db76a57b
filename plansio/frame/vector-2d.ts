/**
 * Holds an immutable pair of coordinates and does plain vector arithmetic on it. The static
 * operations read their operands and return a new vector or a number, so instances can be shared
 * freely. `IsEqual` compares exactly, without a tolerance, and answers false for null.
 */
export class Vector2D {
  constructor(
    private readonly x: number,
    private readonly y: number,
  ) {}

  getX(): number {
    return this.x;
  }

  getY(): number {
    return this.y;
  }

  IsEqual(other: Vector2D | null): boolean {
    return !!other && other.x === this.x && other.y === this.y;
  }

  static Add(a: Vector2D, b: Vector2D): Vector2D {
    return new Vector2D(a.x + b.x, a.y + b.y);
  }

  static Subtract(a: Vector2D, b: Vector2D): Vector2D {
    return new Vector2D(a.x - b.x, a.y - b.y);
  }

  /** The scalar product. */
  static Multi(a: Vector2D, b: Vector2D): number {
    return a.x * b.x + a.y * b.y;
  }

  static MultiVM(a: Vector2D, factor: number): Vector2D {
    return new Vector2D(a.x * factor, a.y * factor);
  }

  static MultiMV(factor: number, a: Vector2D): Vector2D {
    return Vector2D.MultiVM(a, factor);
  }

  /** a at t = 0, b at t = 1. */
  static Interpolate(a: Vector2D, b: Vector2D, t: number): Vector2D {
    // Weighting both ends gives exactly b at t = 1, which a + (b - a) * t can miss by rounding.
    return new Vector2D(a.x * (1 - t) + b.x * t, a.y * (1 - t) + b.y * t);
  }
}
