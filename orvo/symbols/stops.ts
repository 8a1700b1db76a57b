import { copyOf } from '../core/copy-of';
import { list, optional, own, record } from '../core/record';
import type { Color } from './color';

/** A colour of a gradient; `step` says where, from 0 to 1. */
export class Stop extends record({
  step: optional<number>(),
  color: optional<Color>(),
  $type: 'Stop',
}) {
  copy(): this {
    return copyOf(this);
  }
}

/** The colours of a gradient, in order. */
export class StopCollection extends record({ stops: own(list<Stop>), $type: 'StopCollection' }) {
  addStop(stop: Stop) {
    this.stops.push(stop);
  }

  remove(stop: Stop) {
    const place = this.stops.indexOf(stop);
    if (place >= 0) this.stops.splice(place, 1);
  }

  getItem(index: number): Stop | undefined {
    return this.stops[index];
  }

  getCount(): number {
    return this.stops.length;
  }

  copy(): this {
    return copyOf(this);
  }
}
