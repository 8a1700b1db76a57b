/** The layer base and each kind of layer. */

export { CanvasLayer } from './canvas-layer';
export { ClusterLayer } from './cluster-layer';
export * from './drawing';
export { ElementLayer } from './element-layer';
export { FeatureLayer } from './feature-layer';
export { FeatureRenderLayer } from './feature-render-layer';
export { Graphic } from './graphic';
export { GraphicSelectionSet } from './graphic-selection-set';
export { GroupLayer } from './group-layer';
export { Heat, HeatMapLayer } from './heat-map-layer';
export * from './interfaces';
export { ILayer } from './layer';
export { LayerCreator } from './layer-creator';
export { ImageType, LayerType, TileType } from './layer-type';
export * from './layers-3d';
export { PatternLayer } from './pattern-layer';
export * from './served';
export * from './sources';
export { VectorLayer } from './vector-layer';
