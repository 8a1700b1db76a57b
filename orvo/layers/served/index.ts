/** Layers of the tiles and pictures that a service draws. */

export { ImageLayer } from './image-layer';
export { RenderFeature } from './render-feature';
export { TileLayer } from './tile-layer';
export { VectorTileLayer } from './vector-tile-layer';
