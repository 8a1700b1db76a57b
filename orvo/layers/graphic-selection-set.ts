/*
 * Holds its graphics in a plain array that `add` checks through `isExist`, so identity alone
 * decides whether two graphics are the same.
 */
import { SdkObject } from '../core/sdk-object';
import type { Graphic } from './graphic';

/** The graphics that are selected, each once, in the order of their selection. */
export class GraphicSelectionSet extends SdkObject {
  graphiclist: Graphic[] = [];

  add(graphic: Graphic) {
    if (!this.isExist(graphic)) this.graphiclist.push(graphic);
  }

  remove(graphic: Graphic) {
    const place = this.graphiclist.indexOf(graphic);
    // Without the check, a place of -1 would make `splice` take out the last graphic.
    if (place >= 0) this.graphiclist.splice(place, 1);
  }

  getGraphic(index: number): Graphic | undefined {
    return this.graphiclist[index];
  }

  getCount(): number {
    return this.graphiclist.length;
  }

  clear() {
    this.graphiclist = [];
  }

  isExist(graphic: Graphic): boolean {
    return this.graphiclist.includes(graphic);
  }
}
