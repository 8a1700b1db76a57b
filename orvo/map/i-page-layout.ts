import type { Listener } from '../layers/layer';
import { IMap } from './i-map';

const eventNames = [
  ...['click', 'mousemove', 'mousedown', 'mouseup', 'dblclick'],
  ...['extentchanged', 'resize', 'resolutionchanged', 'tick'],
];

/** A map on which a sheet is composed. Its listeners hear of less than those of other maps. */
export class IPageLayout extends IMap {
  override events: Record<string, Listener[]> = Object.fromEntries(
    eventNames.map(name => [name, []]),
  );

  /** The place of a double click, on the screen and on the map. */
  override onDblclick(...place: unknown[]) {
    this.tell('dblclick', ...place);
  }

  /** A frame was drawn. */
  onTick(time: unknown) {
    this.tell('tick', time);
  }

  toHtml(_callback: (sheet: HTMLElement) => void): unknown {
    return undefined;
  }

  getScale(): number | undefined {
    return undefined;
  }
}
