/** What floats over the map: overlays, tooltips, pop-ups, legends. */

export * from './interfaces';
export { LegendWare } from './legend-ware';
export { OverlayWare } from './overlay-ware';
export { OverLay, PopupWindow, ToolTipPositioning, Tooltip } from './records';
export { TooltipWare, TooltipWareImpl } from './tooltip-ware';
