import { SdkObject } from '../core/sdk-object';
import { geometryOf } from '../features/row';
import type { Geometry } from '../geometry/geometry';
import type { ILayer } from './layer';

interface GraphicOptions {
  layer?: ILayer;
  geometry?: Geometry;
  feature?: { geometry?: Geometry | null };
  element?: object;
  mesh?: unknown;
}

/** One thing on the map with its layer: what a hit test answers, and what gets selected. */
export class Graphic extends SdkObject {
  layer?: ILayer;
  declare geometry?: Geometry;
  declare feature?: GraphicOptions['feature'];
  declare element?: object;
  declare mesh?: unknown;

  constructor(options: GraphicOptions = {}) {
    super(options);
    this.layer = options.layer;
    // Only what is named becomes a field: whoever holds the graphic asks which it has.
    for (const name of ['geometry', 'feature', 'element', 'mesh'] as const) {
      if (name in options) this[name] = options[name] as never;
    }
  }

  getGeometry(): Geometry | null | undefined {
    return this.geometry ?? geometryOf(this.feature ?? this.element);
  }

  /** Whether it is drawn from this very geometry. */
  contains(geometry: Geometry): boolean {
    return this.getGeometry() === geometry;
  }
}
