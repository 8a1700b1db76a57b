/*
 * Holds what a caller asks of an analysis and tidies it before it is sent. The classes of
 * operations bring behaviour without values; mixed into records, which bring the fields and
 * defaults, they serve inputs and parameters alike. A caller fills a request, calls normalize to
 * drop repeats and settle counts or breaks, and then asks isValid, since tidying can leave too
 * little to ask.
 */
import { withOperations } from '../../core/mix';
import { list, nonEmpty, optional, own, record } from '../../core/record';
import type { Geometry } from '../../geometry/geometry';
import type { Point } from '../../geometry/point';
import { removeItem } from '../../geometry/point-list';
import { accessorsOf } from './accessors';
import { dropRepeats, samePlace, WithPlaces } from './places';

/*
 * What is asked of the network analysis: inputs go to the service that answers promises, parameters
 * to the one that answers by callbacks. The two differ in the fields that they send, not in what
 * they can do.
 */

class Analysis extends accessorsOf<{
  barriers: Geometry[];
  /** what a way costs: "length", or a time */
  impedanceAttribute?: string;
  expressionName?: string;
  travelPlanning?: number;
}>('barriers', 'impedanceAttribute', 'expressionName', 'travelPlanning') {
  /**
   * Tells the type alone: declare creates no field, and the value comes from the record that takes
   * these operations over.
   */
  declare useHierarchy: boolean;

  isUseHierarchy(): boolean {
    return this.useHierarchy;
  }

  setUseHierarchy(use: boolean) {
    this.useHierarchy = use;
  }

  addBarrier(barrier: Geometry) {
    this.barriers.push(barrier);
  }

  removeBarrier(barrier: Geometry) {
    removeItem(this.barriers, barrier);
  }

  /**
   * Empties the list in place, so whoever holds the same array sees it empty, too.
   */
  clearBarriers() {
    this.barriers.length = 0;
  }

  /** Whether there is enough to ask; to be called after `normalize`. */
  isValid(): boolean {
    return true;
  }

  /**
   * Nothing to tidy by default; Stops, Incidents and Breaks bring their own.
   */
  normalize() {}
}

class Stops extends accessorsOf<{ stops: Point[]; ignoreInvalidLocations: boolean }>(
  'stops',
  'ignoreInvalidLocations',
) {
  addStop(stop: Point) {
    this.stops.push(stop);
  }

  getStop(index: number): Point | undefined {
    return this.stops[index];
  }

  isValid(): boolean {
    return this.stops.length >= 2;
  }

  /**
   * Of stops less than 0.0001 apart on both axes the earlier stays, so this can turn a valid
   * request into an invalid one.
   */
  normalize() {
    dropRepeats(this.stops, samePlace);
  }
}

class Facilities extends accessorsOf<{ facilities: Point[] }>('facilities') {
  addFacility(facility: Point) {
    this.facilities.push(facility);
  }

  clearFacilities() {
    this.facilities.length = 0;
  }

  isValid(): boolean {
    return this.facilities.length > 0;
  }
}

class Incidents extends accessorsOf<{
  incidents: Point[];
  /** how many facilities to find for each incident */
  targetFacilityCount?: number | null;
  /** the most that the way to a facility may cost */
  defaultCutoff: number;
}>('incidents', 'targetFacilityCount', 'defaultCutoff') {
  declare facilities: Point[];

  addIncident(incident: Point) {
    this.incidents.push(incident);
  }

  /**
   * Reads the facilities that the record holds beside the incidents, so these operations need a
   * record with both.
   */
  isValid(): boolean {
    return this.incidents.length > 0 && this.facilities.length > 0;
  }

  normalize() {
    const count = this.facilities.length;
    // Nobody can find more facilities than there are: 5 wanted of 1 becomes 1. Null, undefined and
    // 0 are left alone.
    if (this.targetFacilityCount && this.targetFacilityCount > count) {
      this.targetFacilityCount = count;
    }
    dropRepeats(this.incidents, samePlace);
  }
}

class Breaks extends accessorsOf<{
  /** the costs at which one area ends and the next begins */
  defaultBreaks: number[];
  trimPolygonDistance?: number;
}>('defaultBreaks', 'trimPolygonDistance') {
  declare impedanceAttribute?: string;

  addDefaultBreak(cost: number) {
    this.defaultBreaks.push(cost);
  }

  clearDefaultBreaks() {
    this.defaultBreaks.length = 0;
  }

  normalize() {
    // The default depends on the impedance, so set that before normalize: 'length' gives 500,
    // anything else, or nothing, gives 0.5. A list with a break in it gets no default.
    if (this.defaultBreaks.length === 0) {
      this.addDefaultBreak(this.impedanceAttribute === 'length' ? 500 : 0.5);
    }
    dropRepeats(this.defaultBreaks, Object.is);
  }
}

/**
 * The order of the fields is the order in which they are sent, with $type after srid, and a test
 * compares it.
 */
export class BaseRouteInput extends withOperations(
  record(WithPlaces, {
    useHierarchy: false,
    barriers: list<Geometry>,
    srid: nonEmpty(4326),
    expressionName: optional<string>(),
    $type: 'BaseRouteInput',
  }),
  Analysis,
) {}

export class RouteInput extends withOperations(
  record(BaseRouteInput, {
    stops: list<Point>,
    ignoreInvalidLocations: true,
    $type: 'RouteInput',
  }),
  Stops,
) {}

/**
 * Facilities and Incidents both bring isValid. The one of Incidents has to prevail, because a
 * facility without an incident is not enough to ask.
 */
export class ClosestFacilityInput extends withOperations(
  record(BaseRouteInput, {
    facilities: list<Point>,
    incidents: list<Point>,
    targetFacilityCount: optional<number | null>(),
    defaultCutoff: nonEmpty(1000),
    $type: 'ClosestFacilityInput',
  }),
  Facilities,
  Incidents,
) {}

export class ServiceAreaInput extends withOperations(
  record(BaseRouteInput, {
    facilities: list<Point>,
    defaultBreaks: list<number>,
    trimPolygonDistance: optional<number>(),
    $type: 'ServiceAreaInput',
  }),
  Facilities,
  Breaks,
) {}

/**
 * Here $type comes first, and the impedance is 'length' from the start, which makes 500 the
 * default break of the service areas.
 */
export class BaseRouteParameters extends withOperations(
  record(WithPlaces, {
    $type: 'BaseRouteParameters',
    barriers: own(list<Geometry>),
    impedanceAttribute: own(() => 'length'),
    useHierarchy: own(() => false),
  }),
  Analysis,
) {}

export class RouteParameters extends withOperations(
  record(BaseRouteParameters, {
    $type: 'RouteParameters',
    stops: own(list<Point>),
    travelPlanning: own(() => 1),
    ignoreInvalidLocations: own(() => true),
  }),
  Stops,
) {}

/**
 * The count is sent even while it is null.
 */
export class ClosestFacilityParameters extends withOperations(
  record(BaseRouteParameters, {
    $type: 'ClosestFacilityParameters',
    facilities: own(list<Point>),
    incidents: own(list<Point>),
    targetFacilityCount: own((): number | null => null),
    defaultCutoff: own(() => 1000),
  }),
  Facilities,
  Incidents,
) {}

/**
 * Facilities decides here whether the request is valid and Breaks how it is tidied, so repeated
 * facilities stay.
 */
export class ServiceAreaParameters extends withOperations(
  record(BaseRouteParameters, {
    $type: 'ServiceAreaParameters',
    facilities: own(list<Point>),
    defaultBreaks: own(list<number>),
    trimPolygonDistance: own(() => 0),
  }),
  Facilities,
  Breaks,
) {}
