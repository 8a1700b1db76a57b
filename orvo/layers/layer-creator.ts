import type { Class } from '../core/sdk-object';
import type { IMap } from '../map/i-map';
import type { SymbolTable } from '../symbols/library/symbol-table';
import { CanvasLayer } from './canvas-layer';
import { ClusterLayer } from './cluster-layer';
import { ElementLayer } from './element-layer';
import { FeatureLayer } from './feature-layer';
import { FeatureRenderLayer } from './feature-render-layer';
import { GroupLayer } from './group-layer';
import { HeatMapLayer } from './heat-map-layer';
import { ILayerCreator } from './interfaces';
import type { ILayer } from './layer';
import { LayerType } from './layer-type';
import { ImageLayer } from './served/image-layer';
import { TileLayer } from './served/tile-layer';
import { VectorTileLayer } from './served/vector-tile-layer';
import { VectorLayer } from './vector-layer';

/** The options of a layer, and which kind it is. */
export interface LayerDescription {
  /** A code of `LayerType`. */
  layerType?: number;
  /** Symbols, or their names in the symbol table. */
  symbol?: unknown;
  selectSymbol?: unknown;
  /** Of a group, from the lowest up: descriptions, which the layers take the place of. */
  layers?: unknown;
  [option: string]: unknown;
}

const kinds: Record<number, Class<ILayer>> = {
  [LayerType.TileLayer]: TileLayer,
  [LayerType.VectorTileLayer]: VectorTileLayer,
  [LayerType.ElementLayer]: ElementLayer,
  [LayerType.VectorLayer]: VectorLayer,
  [LayerType.FeatureLayer]: FeatureLayer,
  [LayerType.ImageLayer]: ImageLayer,
  [LayerType.HeatMapLayer]: HeatMapLayer,
  [LayerType.GroupLayer]: GroupLayer,
  [LayerType.CanvasLayer]: CanvasLayer,
  [LayerType.FeatureRenderLayer]: FeatureRenderLayer,
  [LayerType.ClusterLayer]: ClusterLayer,
};

/** Makes layers of descriptions, for the map's top. The caller adds them to the map. */
export class LayerCreator extends ILayerCreator {
  map?: IMap;
  symbolTable?: SymbolTable;

  constructor(options?: { map?: IMap; symbolTable?: SymbolTable }) {
    super(options);
    this.map = options?.map;
    this.symbolTable = options?.symbolTable;
  }

  /** @returns nothing for kinds that the map doesn't draw */
  createLayer(description: LayerDescription): ILayer | undefined {
    const { layerType = LayerType.None, layers, symbol, selectSymbol } = description;
    const Kind = kinds[layerType];
    if (!Kind) return undefined;
    description.map = this.map;
    description.zIndex = this.map?.getLayerCount();
    if (typeof symbol === 'string') description.symbol = this.symbolTable?.find(symbol);
    if (typeof selectSymbol === 'string') {
      description.selectSymbol = this.symbolTable?.find(selectSymbol);
    }
    if (layerType === LayerType.GroupLayer) {
      const members = layers as LayerDescription[];
      description.layers = members
        .filter(Boolean)
        .flatMap(member => this.createLayer(member) ?? []);
    }
    return Reflect.construct(Kind, [description]);
  }
}
