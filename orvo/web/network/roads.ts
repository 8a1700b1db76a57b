import { own, record } from '../../core/record';
import type { Entity } from '../../features/entities/entity';
import type { Fields } from '../../features/fields';
import { valueUnder } from '../../features/row';
import type { Coordinates } from '../../geometry/coordinates';
import type { Path } from '../../geometry/lines/path';
import { alongRoute, heading, type Line, turn } from './directions';
import { WithPlaces } from './places';

/** A stretch of a route; it knows the one after it. */
class Stretch extends WithPlaces {
  declare nextRoad: Stretch | null;

  /** How far to turn into the next road, in degrees: to the right is positive, 180 is back. */
  corner(): number | undefined {
    const [line, next] = [this._line(), this.nextRoad?._line()];
    return line && next ? turn(line, next) : undefined;
  }

  angle(from: Coordinates, to: Coordinates): number {
    return heading(from, to);
  }

  _line(): Line | null {
    return null;
  }

  _setLine(_line: Line) {}
}

function stretchesFrom<S extends Stretch>(first?: S | null): S[] {
  const stretches: S[] = [];
  for (let next = first; next; next = next.nextRoad as S | null) stretches.push(next);
  return stretches;
}

/** Turns the lines of a route's roads into the direction of travel. */
export function orient(first: Stretch | null | undefined, start: Coordinates) {
  const stretches = stretchesFrom(first).filter(stretch => stretch._line());
  const lines = alongRoute(
    stretches.map(stretch => stretch._line()!),
    start,
  );
  for (const [index, stretch] of stretches.entries()) stretch._setLine(lines[index]);
}

/** A stretch as the service that answers by callbacks describes it. */
export class RoadInfo extends record(Stretch, {
  $type: 'RoadInfo',
  name: own((): string | null => null),
  length: own((): number | null => null),
  time: own((): number | null => null),
  shortname: own((): string | null => null),
  sign: own((): unknown => null),
  traveltype: own((): unknown => null),
  road: own((): Path | null => null),
  nextRoad: own((): Stretch | null => null),
}) {
  declare nextRoad: RoadInfo | null;

  override _line(): Path | null {
    return this.road;
  }

  override _setLine(line: Path) {
    this.road = line;
  }
}

/** A stretch as an entity of the road layer, whose value "shape" is the line. */
export class Road extends record(Stretch, {
  $type: 'Road',
  feature: (): Entity | null => null,
  nextRoad: (): Stretch | null => null,
}) {
  declare nextRoad: Road | null;

  getFeature(): Entity | null {
    return this.feature;
  }

  setFeature(feature: Entity | null) {
    this.feature = feature;
  }

  getNextRoad(): Road | null {
    return this.nextRoad;
  }

  /** Puts the road at the end of the route. */
  setNextRoad(road: Road) {
    stretchesFrom<Road>(this).at(-1)!.nextRoad = road;
  }

  /** The entity's own fields, or those of the nearest road ahead that has some. */
  getFields(): Fields | null | undefined {
    return stretchesFrom<Road>(this)
      .map(road => road.feature?.getFields())
      .find(fields => fields);
  }

  /** Hands the fields, which may travel with one road only, to the entities of all roads ahead. */
  reset() {
    let fields: Fields | null = null;
    for (const { feature } of stretchesFrom<Road>(this).reverse()) {
      fields = feature?.getFields() ?? fields;
      feature?.setFields(fields);
    }
  }

  unReset() {
    for (const { feature } of stretchesFrom<Road>(this)) feature?.setFields(null);
  }

  override _line(): Line | null {
    return ((this.feature && valueUnder(this.feature, 'shape')) as Line | null | undefined) ?? null;
  }

  override _setLine(line: Line) {
    this.feature?.setValue('shape', line);
  }
}
