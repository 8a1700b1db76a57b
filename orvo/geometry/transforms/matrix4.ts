import { SdkObject } from '../../core/sdk-object';
import type { Vector } from '../coordinates';

type Index = 0 | 1 | 2 | 3;
type MatrixOptions = { [cell in `column${Index}Row${Index}`]?: number };

/**
 * A 4 × 4 matrix that maps points as column vectors (x, y, z, 1). Its members 0 to 15 hold it column
 * by column. Built without options it is the zero matrix. The arithmetic makes new matrices.
 */
export class Matrix4 extends SdkObject {
  [member: number]: number;

  constructor(options?: MatrixOptions) {
    super();
    for (let member = 0; member < 16; member++) {
      const name = `column${member >> 2}Row${member & 3}` as keyof MatrixOptions;
      this[member] = options?.[name] ?? 0;
    }
  }

  /** The adjugate over the determinant; of a singular matrix its members aren't finite. */
  static inverse(m: Matrix4): Matrix4 {
    const cofactors = build((row, column) => cofactor(m, row, column));
    let determinant = 0;
    for (let column = 0; column < 4; column++) {
      determinant += m[4 * column] * cofactors[4 * column];
    }
    const factor = 1 / determinant;
    return build((row, column) => cofactors[4 * row + column] * factor);
  }

  /** a · b: applied to a point, b acts first. */
  static multiply(a?: Matrix4, b?: Matrix4): Matrix4 {
    if (!a || !b) return new Matrix4();
    return build((row, column) => {
      let sum = 0;
      for (let i = 0; i < 4; i++) sum += a[4 * i + row] * b[4 * column + i];
      return sum;
    });
  }

  static add(a?: Matrix4, b?: Matrix4): Matrix4 {
    return a && b ? build((row, column) => at(a, row, column) + at(b, row, column)) : new Matrix4();
  }

  static subtract(a?: Matrix4, b?: Matrix4): Matrix4 {
    return a && b ? build((row, column) => at(a, row, column) - at(b, row, column)) : new Matrix4();
  }

  static negate(m?: Matrix4): Matrix4 {
    return m ? build((row, column) => -at(m, row, column)) : new Matrix4();
  }

  /** Turns by the right-hand rule; the axis is taken as a unit vector through the origin. */
  static makeRotationAxis({ x, y, z }: Vector, degrees: number): Matrix4 {
    const angle = (degrees / 180) * Math.PI;
    const c = Math.cos(angle);
    const s = Math.sin(angle);
    const t = 1 - c;
    return fromRows([
      [t * x * x + c, t * x * y - s * z, t * x * z + s * y, 0],
      [t * x * y + s * z, t * y * y + c, t * y * z - s * x, 0],
      [t * x * z - s * y, t * y * z + s * x, t * z * z + c, 0],
      [0, 0, 0, 1],
    ]);
  }

  static makeScale(center: Vector, sx: number, sy: number, sz: number): Matrix4 {
    return fromRows([
      [sx, 0, 0, (1 - sx) * center.x],
      [0, sy, 0, (1 - sy) * center.y],
      [0, 0, sz, (1 - sz) * center.z],
      [0, 0, 0, 1],
    ]);
  }

  static makeTransform(dx: number, dy: number, dz = 0): Matrix4 {
    return fromRows([
      [1, 0, 0, dx],
      [0, 1, 0, dy],
      [0, 0, 1, dz],
      [0, 0, 0, 1],
    ]);
  }
}

const at = (m: Matrix4, row: number, column: number) => m[4 * column + row];

function build(cell: (row: number, column: number) => number): Matrix4 {
  const matrix = new Matrix4();
  for (let member = 0; member < 16; member++) matrix[member] = cell(member & 3, member >> 2);
  return matrix;
}

const fromRows = (rows: number[][]) => build((row, column) => rows[row][column]);

/** The signed determinant of what is left without the row and the column. */
function cofactor(m: Matrix4, row: number, column: number): number {
  const [r0, r1, r2] = [0, 1, 2, 3].filter(i => i !== row);
  const [c0, c1, c2] = [0, 1, 2, 3].filter(i => i !== column);
  const determinant =
    at(m, r0, c0) * (at(m, r1, c1) * at(m, r2, c2) - at(m, r1, c2) * at(m, r2, c1)) -
    at(m, r0, c1) * (at(m, r1, c0) * at(m, r2, c2) - at(m, r1, c2) * at(m, r2, c0)) +
    at(m, r0, c2) * (at(m, r1, c0) * at(m, r2, c1) - at(m, r1, c1) * at(m, r2, c0));
  return (row + column) % 2 ? -determinant : determinant;
}
