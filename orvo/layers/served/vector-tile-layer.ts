/*
 * Draws vector tiles through one engine layer that is made once and kept; later calls only swap
 * its source or its style. Data comes in by `setSource`, looks by `render`, and the two don't
 * depend on each other's order. Hit tests wrap what was drawn in the same `RenderFeature` that
 * renderers get.
 */
import type { FeatureLike } from 'ol/Feature';
import EngineVectorTileLayer from 'ol/layer/VectorTile';
import * as differences from '../../core/differences';
import { SymbolConvertor } from '../../symbols/styles/symbol-convertor';
import { Graphic } from '../graphic';
import { IVectorTileLayer } from '../interfaces';
import { type Renderer, styleBy } from '../renderer';
import {
  isCut,
  type VectorTileSourceOptions,
  vectorTileSource,
} from '../sources/vector-tile-source';
import { RenderFeature } from './render-feature';
import { type TiledLayerOptions, tiled } from './served';

type Options = ConstructorParameters<typeof IVectorTileLayer>[0] &
  TiledLayerOptions &
  VectorTileSourceOptions;

/** Shows the vector tiles of a service, with the symbols that a renderer chooses. */
export class VectorTileLayer extends tiled(IVectorTileLayer) {
  declare _layer: EngineVectorTileLayer;
  /** Keeps a style for each symbol: renderers hand back the very same ones. */
  symbolConverter = new SymbolConvertor({ cache: differences.vectorTilesKeepStyles });

  constructor(options: Options = {}) {
    super(options);
    this._layer = new EngineVectorTileLayer();
    // Without an address, or when `isCut` says no, the layer starts without a source and waits for
    // `setSource`.
    if (options.url && isCut(options)) this.setSource(options);
    this.showAsAsked();
  }

  override setSource(options: VectorTileSourceOptions) {
    this._layer.setSource(vectorTileSource(options));
    // Of a pair only the width is kept: [256, 512] gives 256, a plain 512 stays 512, and no size
    // gives undefined.
    [this._tileSize] = [options.tileSize].flat();
  }

  override hitTest(x: number, y: number): Graphic | undefined {
    return this.hitTestList(x, y)[0];
  }

  override hitTestList(x: number, y: number): Graphic[] {
    return this.featuresAt(x, y).map(drawn => {
      const feature: object = new RenderFeature(drawn);
      return new Graphic({ feature });
    });
  }

  render(renderer: Renderer) {
    const symbolOf = (drawn: FeatureLike, resolution: number) => {
      const feature = new RenderFeature(drawn);
      // A feature that the renderer refuses gets undefined instead of a symbol.
      if (renderer.canRender(feature, resolution)) return renderer.render(feature, resolution);
    };
    this._layer.setStyle(styleBy(symbolOf, this.symbolConverter));
  }

  /** The features keep their looks until another renderer comes. */
  unRender(renderer?: Renderer) {
    renderer?.unRender();
  }
}
