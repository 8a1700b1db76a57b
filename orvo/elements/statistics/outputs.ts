/*
 * Tables that the statistics hand back. A group output holds rows of bare values, where position
 * alone ties a value to its column in `fields`; a kind output holds rows of cells that carry their
 * own way and field.
 */
import { holds } from '../../core/holds';
import { list, optional, own, record } from '../../core/record';
import { SdkObject } from '../../core/sdk-object';
import type { Code, StatisticsField } from './inputs';

export class StatisticsOutput extends SdkObject {}

/** Its first value says what the others are about. */
export class StatisticsRow extends record({ values: own(list<string | number | undefined>) }) {
  /**
   * An undefined value is pushed too, so that the ones after it keep their columns.
   */
  add(value: string | number | undefined) {
    this.values.push(value);
  }
}

export class GroupStatisticsOutput extends holds(
  record(StatisticsOutput, { fields: list<StatisticsField>, rows: own(list<StatisticsRow>) }),
  'rows',
) {}

export class KindCell extends record({
  way: optional<number>(),
  field: optional<StatisticsField>(),
  value: optional<number>(),
}) {}

export class KindRow extends holds(
  record({ kind: optional<Code>(), cells: own(list<KindCell>) }),
  'cells',
) {}

export class KindStatisticsOutput extends holds(
  record(StatisticsOutput, { rows: own(list<KindRow>) }),
  'rows',
) {}
