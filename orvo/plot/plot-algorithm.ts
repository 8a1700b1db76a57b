import * as differences from '../core/differences';
import { SdkObject } from '../core/sdk-object';
import type { Geometry } from '../geometry';
import type { Point } from '../geometry/point';
import type { Plot } from './plot';

export type PointLimits = { minCpt?: number; maxCpt?: number };

/**
 * Base of the plot symbols. A symbol turns the control points of a plot element into geometries,
 * one for each child of the element. One object serves all elements drawn with the same tool.
 */
export class PlotAlgorithm extends SdkObject {
  /** Fewest control points of a finished symbol. */
  minCpt: number;
  /** Drawing ends by itself at this many. */
  maxCpt: number;
  ctps: unknown[];
  _plotElement: null;

  /** @param ahead fields that stored elements have ahead of the common ones */
  constructor(options?: PointLimits, ahead?: object) {
    super();
    Object.assign(this, ahead);
    this.minCpt = options?.minCpt || 0;
    this.maxCpt = options?.maxCpt || 0;
    this.ctps = [];
    this._plotElement = null;
    this._inilization();
  }

  /** Runs at construction, for classes that hosts derive. */
  _inilization() {}

  /** The geometries for the points of the last `createGeometries`. */
  getGraphParts(_scale: number): Geometry[] | undefined {
    return undefined;
  }

  /**
   * @param cursor where the pointer is while the symbol is being drawn
   * @param isMoving whether the next move of the pointer draws it anew, so that it may be rougher
   */
  createGeometries(
    _plot: Plot,
    _cursor?: Point | null,
    _isMoving?: boolean,
  ): Geometry[] | undefined {
    return undefined;
  }

  getType(): string {
    return differences.plotTypes.algorithm;
  }
}
