/*
 * Models a tour as a route with an ordered list of stops. The state lives in the underscored
 * fields, and these are what JSON carries; the accessors on the prototype merely read and write
 * them, so renaming a field changes the serialized form. Defaults are applied in the constructors
 * only: a setter stores whatever it is given.
 */
import { SdkObject } from '../../core/sdk-object';
import { typeTag } from '../../core/type-tag';
import type { Point } from '../../geometry/point';
import { removeItem } from '../../geometry/point-list';

const routeTag = typeTag('Route');
const stopTag = typeTag('RouteStop');

/** A place at which a tour waits and looks around. Hosts choose the units. */
export class RouteStop extends SdkObject {
  $type: string;
  _position?: Point;
  _heading: number;
  _pitch: number;
  _waitTime: number;

  constructor(options?: {
    position?: Point;
    heading?: number;
    pitch?: number;
    waitTime?: number;
  }) {
    super();
    this.$type = stopTag;
    // `||` turns any falsy option into the default, so null becomes undefined here and NaN becomes
    // 0 below.
    this._position = options?.position || undefined;
    this._heading = options?.heading || 0;
    this._pitch = options?.pitch || 0;
    this._waitTime = options?.waitTime || 0;
  }

  get position() {
    return this._position;
  }
  set position(position) {
    this._position = position;
  }

  get heading() {
    return this._heading;
  }
  set heading(heading) {
    this._heading = heading;
  }

  get pitch() {
    return this._pitch;
  }
  set pitch(pitch) {
    this._pitch = pitch;
  }

  get waitTime() {
    return this._waitTime;
  }
  set waitTime(waitTime) {
    this._waitTime = waitTime;
  }
}

/** A guided pass over the map. */
export class Route extends SdkObject {
  $type: string;
  _routeName: string;
  _speed: number;
  _stops: RouteStop[];

  constructor(options?: { routeName?: string | null; speed?: number; stops?: RouteStop[] }) {
    super();
    this.$type = routeTag;
    this._routeName = options?.routeName ?? '';
    this._speed = options?.speed ?? 0;
    // The given array is kept, not copied: adding or clearing stops later also changes the
    // caller's array.
    this._stops = options?.stops ?? [];
  }

  get routeName() {
    return this._routeName;
  }
  set routeName(name) {
    this._routeName = name;
  }

  get speed() {
    return this._speed;
  }
  set speed(speed) {
    this._speed = speed;
  }

  get stops() {
    return this._stops;
  }
  set stops(stops) {
    this._stops = stops;
  }

  addStop(stop: RouteStop) {
    this._stops.push(stop);
  }

  getStop(index: number): RouteStop | undefined {
    // An index outside the list, -1 included, gives undefined.
    return this._stops[index];
  }

  removeStop(stop: RouteStop) {
    removeItem(this._stops, stop);
  }

  getStopCount(): number {
    return this._stops.length;
  }

  clearStop() {
    // Empties the array in place, so whoever got it from `stops` sees it empty too.
    this._stops.length = 0;
  }

  getStopIndex(stop: RouteStop): number {
    // Compares by identity and gives -1 for a stop that isn't in the list, even if one with the
    // same values is.
    return this._stops.indexOf(stop);
  }
}
