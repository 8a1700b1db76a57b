/** Renderers, legends, labels and charts. */

export * from './charts';
export { ClassBreaksRenderer } from './class-breaks-renderer';
export { ColorRamp } from './color-ramp';
export { DotDensityRenderer } from './dot-density-renderer';
export { FeatureRenderer } from './feature-renderer';
export { Legend, LegendItem } from './legend';
export * from './patterns';
export { RenderCreator } from './render-creator';
export { SimpleRenderer } from './simple-renderer';
export { SimpleVectorTileRenderer } from './simple-vector-tile-renderer';
export { UniqueValueInfo, UniqueValueRenderer } from './unique-value-renderer';
