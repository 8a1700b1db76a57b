/** Tools that draw and reshape elements. */

export { DraftTool } from './draft-tool';
export { DrawEditTool } from './draw-edit-tool';
export { DrawTool } from './draw-tool';
export { EditDrawTool } from './edit-draw-tool';
export { GeometryBuilder } from './geometry-builder';
