/** Renderers, legends, labels and charts. */

export * from './charts';
export { ClassBreaksRenderer } from './class-breaks-renderer';
export { ColorRamp } from './color-ramp';
export { DefaultLegendBuilder } from './default-legend-builder';
export { DotDensityRenderer } from './dot-density-renderer';
export { FeatureRenderer } from './feature-renderer';
export { Legend, LegendItem } from './legend';
export { LegendBuilder } from './legend-builder';
export * from './patterns';
export { RenderCreator } from './render-creator';
export { SimpleRenderer } from './simple-renderer';
export { SimpleVectorTileRenderer } from './simple-vector-tile-renderer';
export { UniqueValueInfo, UniqueValueRenderer } from './unique-value-renderer';
