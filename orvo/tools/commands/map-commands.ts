import type { SdkMap } from '../../map/map';
import { Command } from '../command';
import type { CommandContext } from '../host';

/** Three-dimensional maps show flights, which end before the map is moved. */
type MovableMap = SdkMap & { stopAnimation?(): void };

/* @__NO_SIDE_EFFECTS__ */
function mapCommand(act: (map: SdkMap) => unknown) {
  return class extends Command {
    map?: MovableMap;

    constructor(options?: { id?: string; map?: SdkMap }) {
      super(options);
      this.map = options?.map;
    }

    override onCreate(context: CommandContext) {
      super.onCreate(context);
      this.map = context.map;
    }

    override onClick(_arg?: unknown) {
      this.map!.stopAnimation?.();
      act(this.map!);
    }
  };
}

export class FullExtentCommand extends mapCommand(map => map.fullExtent()) {}

export class ZoomInCommand extends mapCommand(map => map.zoomIn()) {}

export class ZoomOutCommand extends mapCommand(map => map.zoomOut()) {}

/** Saves what the map shows as a page. */
export class ExportMapPdfCommand extends mapCommand(map => map.exportPDF('地图')) {}
