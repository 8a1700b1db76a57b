import type { FeatureLike } from 'ol/Feature';
import VectorLayer from 'ol/layer/Vector';
import VectorSource from 'ol/source/Vector';
import { lastBase } from '../core/mix';
import type { Class } from '../core/sdk-object';
import type { DrawnFeature, DrawnSource } from './drawing/drawn-feature';
import { FeatureIndex } from './drawing/feature-index';
import { type EngineBacked, engineBacked, type LayerMap } from './engine-layer';
import { Graphic } from './graphic';
import { GraphicSelectionSet } from './graphic-selection-set';
import type { ILayer } from './layer';

export interface VectorLayerOptions {
  /** Hit tests, listeners of the pointer and zoom limits need it; `addLayer` of the map sets it. */
  map?: LayerMap | null;
  /** Whether the map draws it again in the next worlds to the left and right. */
  wrapX?: boolean;
}

/** What layers share that draw each of their objects by a feature of the engine. */
export interface VectorBacked extends EngineBacked {
  source: DrawnSource;
  _layer: VectorLayer<DrawnSource>;
  index: FeatureIndex;
  getLayer(): VectorLayer<DrawnSource>;
  /** The engine's feature that draws an object. */
  lookup(drawn: object): DrawnFeature | null;
  /** What the layer draws at a pixel of the map, the uppermost first. */
  hitTest(x: number, y: number): Graphic | null;
  hitTestList(x: number, y: number): GraphicSelectionSet;
}

const graphicOf = {
  Element: ({ Element }: DrawnFeature) => new Graphic({ element: Element }),
  Feature: ({ Feature }: DrawnFeature) => new Graphic({ feature: Feature }),
  Vector: ({ Vector }: DrawnFeature) => new Graphic({ geometry: Vector }),
};

/** @param link the member under which features hold what they draw */
/* @__NO_SIDE_EFFECTS__ */
export function vectorBacked<Base extends Class<ILayer>>(
  Base: Base,
  link: keyof typeof graphicOf,
): new (
  ...options: ConstructorParameters<Base>
) => InstanceType<Base> & VectorBacked {
  class Backed extends (engineBacked(Base as Class<ILayer>) as Class<ILayer & EngineBacked>) {
    static readonly [lastBase] = Base;
    source: DrawnSource;
    index: FeatureIndex;

    constructor(options?: VectorLayerOptions) {
      super(options as never);
      this.map = options?.map ?? null;
      this.source = new VectorSource({ wrapX: options?.wrapX ?? false });
      this.index = new FeatureIndex(this.source, link);
      // Only what has a style is drawn.
      this._layer = new VectorLayer({ source: this.source, style: null });
    }

    lookup(drawn: object) {
      return this.index.get(drawn);
    }

    override holds(feature: FeatureLike) {
      const { _layer: layer } = this as unknown as VectorBacked;
      return !!layer.getSource()?.hasFeature(feature as DrawnFeature);
    }

    override hitTest(x: number, y: number): Graphic | null {
      const [feature] = this.featuresAt(x, y, 1);
      return feature ? graphicOf[link](feature as DrawnFeature) : null;
    }

    override hitTestList(x: number, y: number): GraphicSelectionSet {
      const graphics = new GraphicSelectionSet();
      for (const feature of this.featuresAt(x, y)) {
        graphics.add(graphicOf[link](feature as DrawnFeature));
      }
      return graphics;
    }
  }
  return Backed as never;
}
