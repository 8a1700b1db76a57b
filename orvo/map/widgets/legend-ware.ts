/*
 * Keeps legends in the order in which they were shown, told apart by `id` alone.
 */
import { SdkObject } from '../../core/sdk-object';

interface Identified {
  id?: string;
}

/** The legends on show, each once. */
export class LegendWare<Legend extends Identified = Identified> extends SdkObject {
  legends: Legend[] = [];

  show(legend?: Legend | null) {
    // The first with an id stays; since undefined equals undefined, only one legend without an id
    // fits.
    if (legend && !this.lookup(legend.id)) this.legends.push(legend);
  }

  clear() {
    this.legends = [];
  }

  remove(id?: string) {
    const place = this.legends.findIndex(legend => legend.id === id);
    if (place >= 0) this.legends.splice(place, 1);
  }

  lookup(id?: string): Legend | undefined {
    return this.legends.find(legend => legend.id === id);
  }
}
