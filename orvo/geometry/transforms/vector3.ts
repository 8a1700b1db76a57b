import type { Vector } from '../coordinates';
import type { Matrix4 } from './matrix4';

export const Vector3 = {
  /** Moves a point to where the matrix maps it. */
  applyMatrix4(target: Vector, matrix: Matrix4) {
    const { x, y, z } = target;
    const image = (row: number) =>
      matrix[row] * x + matrix[row + 4] * y + matrix[row + 8] * z + matrix[row + 12];
    target.x = image(0);
    target.y = image(1);
    target.z = image(2);
  },
};
