/** Tools that tell what lies on the map, and how large it is. */

export { IdentifyBaseMapTool } from './identify-base-map-tool';
export {
  IdentifyElementTool,
  IdentifyFeatureTool,
  IdentifyRenderFeatureTool,
} from './identify-tools';
export { MeasureTool } from './measure-tool';
