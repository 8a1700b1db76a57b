/** Tools that draw and edit plot symbols, and who hears of it. */

export { EditMode } from './edit-mode';
export { PlotEditTool } from './plot-edit-tool';
export { PlotPlugin } from './plot-plugin';
export { PlotTool } from './plot-tool';
