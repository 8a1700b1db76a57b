/** Tools that tell what lies on the map, and how large it is. */

export { IdentifyBaseMapTool } from './identify-base-map-tool';
export { IdentifyElementTool } from './identify-element-tool';
export { IdentifyFeatureTool, IdentifyRenderFeatureTool } from './identify-feature-tools';
export { MeasureTool } from './measure-tool';
