/*
 * Declares x, y, z and w as a record of zeros.
 */
import { record } from '../../core/record';

export class Quaternion extends record({ x: 0, y: 0, z: 0, w: 0 }) {}
