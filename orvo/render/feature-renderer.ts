import { SdkObject } from '../core/sdk-object';
import type { Geometry } from '../geometry/geometry';
import type { Renderer } from '../layers/renderer';
import type { BaseSymbol } from '../symbols/symbol';
import type { Legend } from './legend';

/** What renderers ask of a feature. */
export interface RenderedFeature {
  getValue(name: string): unknown;
  getProperty?(name: string): { getValue(): unknown } | null | undefined;
  getGeometry?(): Geometry | null | undefined;
  geometry?: Geometry | null;
}

/** Decides how each feature of a layer looks; the kinds beside this file do. */
export class FeatureRenderer extends SdkObject implements Renderer {
  canRender(): boolean | undefined {
    return undefined;
  }

  /** @param _width of each picture, in pixels, as the height */
  createLegend(_width?: number, _height?: number): Legend | undefined {
    return undefined;
  }

  render(_feature: object, _resolution?: number): BaseSymbol | null | undefined {
    return undefined;
  }

  unRender() {}

  show(_visible: boolean) {}
}
