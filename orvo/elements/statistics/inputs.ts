import { holds } from '../../core/holds';
import { list, optional, own, record } from '../../core/record';

/** Ways to sum up a value, to be added up. */
export const StatisticsWay = { Count: 1, Sum: 2, Avg: 4 } as const;

/** A number, or the text that spells it. */
export type Code = string | number;

export class StatisticsField extends record({
  name: optional<string>(),
  alias: optional<string>(),
  type: optional<Code>(),
}) {}

export class StatisticsItem extends record({
  field: optional<StatisticsField>(),
  value: optional<Code>(),
}) {}

export class StatisticsInput extends record({
  ways: optional<number>(),
  /** Heading of the first column; services know it by this name. */
  broweName: optional<string>(),
}) {}

/** Asks for elements by what their attributes say. */
export class GroupStatisticsInput extends holds(
  record(StatisticsInput, {
    group: optional<Code>(),
    code: optional<Code>(),
    statItems: own(list<StatisticsItem>),
  }),
  'statItems',
) {}

export class KindStatisticsItem extends holds(
  record({ kind: optional<Code>(), statItems: own(list<StatisticsItem>) }),
  'statItems',
) {}

/** Asks for elements by their kind. */
export class KindStatisticsInput extends holds(
  record(StatisticsInput, { group: optional<Code>(), kindItems: own(list<KindStatisticsItem>) }),
  'kindItems',
) {
  contains({ kind }: KindStatisticsItem): boolean {
    // biome-ignore lint/suspicious/noDoubleEquals: a number and its text are the same
    return this.kindItems.some(item => item.kind == kind);
  }
}

interface KindEntry {
  type?: Code;
  /** The kinds of elements that belong to it. */
  dic?: Code[];
}

export class KindGroup extends holds(record({ kinds: own(list<KindEntry>) }), 'kinds') {
  find(type?: Code): KindEntry | undefined {
    // biome-ignore lint/suspicious/noDoubleEquals: a number and its text are the same
    return this.kinds.find(entry => entry.type == type);
  }

  contains(entry: KindEntry | undefined, kind?: Code): boolean {
    return has(entry?.dic, kind);
  }
}

export class KindItem extends record({ name: optional<string>(), items: own(list<Code>) }) {
  contains(value: Code): boolean {
    return has(this.items, value);
  }
}

// biome-ignore lint/suspicious/noDoubleEquals: a number and its text are the same
const has = (list: Code[] = [], wanted?: Code) => list.some(each => each == wanted);
