import { optional, record } from '../../core/record';
import type { SdkMap } from '../../map/map';
import { Command } from '../command';
import { takes } from '../takes';

/** Three-dimensional maps show flights, which end before the map is moved. */
type MovableMap = SdkMap & { stopAnimation?(): void };

/* @__NO_SIDE_EFFECTS__ */
function mapCommand(act: (map: SdkMap) => unknown) {
  return class extends record(takes(Command, 'map'), { map: optional<MovableMap>() }) {
    override onClick(_arg?: unknown) {
      this.map.stopAnimation?.();
      act(this.map);
    }
  };
}

export class FullExtentCommand extends mapCommand(map => map.fullExtent()) {}

export class ZoomInCommand extends mapCommand(map => map.zoomIn()) {}

export class ZoomOutCommand extends mapCommand(map => map.zoomOut()) {}

/** Saves what the map shows as a page. */
export class ExportMapPdfCommand extends mapCommand(map => map.exportPDF('地图')) {}
