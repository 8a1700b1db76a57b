/** Tools that put together a map sheet. */

export { ThematicAddTool } from './thematic-add-tool';
export { ThematicEditTool } from './thematic-edit-tool';
