/** Tools that select what lies on the map. */

export { BoxSelectTool } from './box-select-tool';
export {
  BringElementTopTool,
  SelectElementTool,
  SendElementBottomTool,
} from './select-element-tools';
export { SelectFeatureTool, SelectRenderFeatureTool } from './select-feature-tools';
export { SelectMultiTool } from './select-multi-tool';
export { SelectTool } from './select-tool';
