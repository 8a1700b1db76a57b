/*
 * Gives each kind of three-dimensional layer its code of `LayerType`, by which callers can tell
 * the kinds apart; whatever else these layers do is inherited from `ITileLayer` or `ILayer`.
 */
import { interfaceOf } from '../core/interface-of';
import { ITileLayer } from './interfaces';
import { ILayer } from './layer';
import { LayerType } from './layer-type';

/*
 * Layers of three-dimensional maps. Their makers supply what they do.
 */

export const IBimLayer = {};
/**
 * An empty object and no class: it can be neither constructed nor extended.
 */
export const PipleLayer = {};

export class IBuildingLayer extends ITileLayer {
  override getLayerType(): number {
    return LayerType.BuildingLayer;
  }
}

export class TerrainLayer extends ITileLayer {
  override getLayerType(): number {
    return LayerType.TerrainLayer;
  }
}

export class IContourLayer extends ILayer {
  override getLayerType() {
    return LayerType.ContourLayer;
  }
}

export class ModelLayer extends ILayer {
  override getLayerType() {
    return LayerType.ModelLayer;
  }
}

export class ParticleLayer extends ILayer {
  override getLayerType() {
    return LayerType.ParticleLayer;
  }
}

export class ModelLoader extends interfaceOf('load') {}
