/** Tools that draw, reshape and pick geometries for features, services and views. */

export { AddFeatureTool } from './add-feature-tool';
export { BufferTool } from './buffer-tool';
export { CutRasterLayerTool, CutVectorLayerTool } from './cut-tools';
export { EditFeatureTool } from './edit-feature-tool';
export { TopoTool } from './topo-tool';
