/** Commands on the map, its layers and the selection. */

export { ClearLayersCommand } from './clear-layers-command';
export { CompositeCommand } from './composite-command';
export { DeleteElementCommand, DeleteGraphicCommand } from './delete-commands';
export {
  ExportMapPdfCommand,
  FullExtentCommand,
  ZoomInCommand,
  ZoomOutCommand,
} from './map-commands';
