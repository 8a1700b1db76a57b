import { withOperations } from '../../core/mix';
import { list, optional, own, record } from '../../core/record';
import type { Polygon } from '../../geometry/areas/polygon';
import type { Coordinates } from '../../geometry/coordinates';
import { distance } from '../../geometry/point-list';
import { type Line, reversed } from './directions';
import { dropRepeats, samePlace, WithPlaces } from './places';
import { orient, type Road, type RoadInfo } from './roads';

/*
 * What the network analysis answers: outputs come from the service that answers promises, results
 * from the one that answers by callbacks.
 */

/** The facilities that the map shows. */
type FacilitySchema = {
  getCount(): number;
  getFacility(index: number): Coordinates | undefined;
};

type Group<Ways> = { incident: Coordinates; group: Ways };

class Ways extends WithPlaces {
  declare items: { facility?: Coordinates | null; incident?: Coordinates | null }[];

  /** The ways from each incident, for the incidents that reach a facility of the schema. */
  group(schema: FacilitySchema): Group<this['items']>[] | null {
    if (!this.items?.length) return null;
    return this.replace(schema).map(incident => ({
      incident,
      group: known(this.items).filter(way => samePlace(way.incident!, incident)),
    }));
  }

  /**
   * Gives the ways the facilities of the schema, which have names.
   * @returns the incidents of these ways, each once
   */
  replace(schema: FacilitySchema): Coordinates[] {
    const incidents: Coordinates[] = [];
    for (let index = 0; index < schema.getCount(); index++) {
      const facility = schema.getFacility(index)!;
      for (const way of known(this.items)) {
        if (!samePlace(way.facility!, facility)) continue;
        way.facility = facility;
        incidents.push(way.incident!);
      }
    }
    return dropRepeats(incidents, samePlace);
  }
}

class Areas extends WithPlaces {
  declare items: { facility?: Coordinates | null }[];

  /** The areas around each facility. */
  group(): this['items'][] | null {
    if (!this.items?.length) return null;
    return this.getFacilities().map(facility =>
      known(this.items).filter(area => samePlace(area.facility!, facility)),
    );
  }

  getFacilities(): Coordinates[] {
    const facilities = known(this.items).map(area => area.facility!);
    return dropRepeats(facilities, samePlace);
  }
}

/** Items of a type that is not known here arrive empty. */
const known = <T>(items: T[]): T[] => items.filter(item => item);

export class RouteOutput extends record({
  $type: 'RouteOutput',
  route: optional<Line>(),
  roadInfo: optional<Road | null>(),
}) {
  /** Turns the roads into the direction of travel. */
  normalize(start: Coordinates) {
    orient(this.roadInfo, start);
  }
}

export class ClosestFacilityOutputItem extends record(RouteOutput, {
  $type: 'ClosestFacilityOutputItem',
  facility: optional<Coordinates | null>(),
  incident: optional<Coordinates | null>(),
}) {}

export class ClosestFacilityOutput extends withOperations(
  record({
    $type: 'ClosestFacilityOutput',
    items: list<ClosestFacilityOutputItem>,
    srid: optional<number>(),
  }),
  Ways,
) {}

export class ServiceAreaOutputItem extends record({
  $type: 'ServiceAreaOutputItem',
  /** what can be reached for the cost of one break */
  serviceArea: optional<Polygon>(),
  facility: optional<Coordinates | null>(),
  srid: optional<number>(),
}) {}

export class ServiceAreaOutput extends withOperations(
  record({
    $type: 'ServiceAreaOutput',
    items: list<ServiceAreaOutputItem>,
    srid: optional<number>(),
  }),
  Areas,
) {}

export class RouteResult extends record(WithPlaces, {
  $type: 'RouteResult',
  route: own((): Line | null => null),
  road: own((): RoadInfo | null => null),
  cost: own((): unknown => null),
}) {
  /** Turns the roads into the direction of travel. */
  normalize(start: Coordinates) {
    orient(this.road, start);
  }

  distance(a: Coordinates, b: Coordinates): number {
    return distance(a, b);
  }

  reverse<L extends Line>(path: L): L {
    return reversed(path);
  }
}

export class ClosestFacilityResultItem extends record({
  $type: 'ClosestFacilityResultItem',
  route: own((): Line | null => null),
  facility: own((): Coordinates | null => null),
  incident: own((): Coordinates | null => null),
}) {}

export class ClosestFacilityResult extends withOperations(
  record({ $type: 'ClosestFacilityResult', items: own(list<ClosestFacilityResultItem>) }),
  Ways,
) {}

export class ServiceAreaResultItem extends record({
  $type: 'ServiceAreaResultItem',
  serviceArea: own((): Polygon | null => null),
  routes: own(list<Line>),
  facility: own((): Coordinates | null => null),
}) {}

export class ServiceAreaResult extends withOperations(
  record({ $type: 'ServiceAreaResult', items: own(list<ServiceAreaResultItem>) }),
  Areas,
) {}
