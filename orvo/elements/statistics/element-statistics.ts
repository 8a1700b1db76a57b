import { isExactly } from '../../core/by-class';
import { interfaceOf } from '../../core/interface-of';
import { optional, record } from '../../core/record';
import type { Attribute } from '../attribute';
import type { ElementBase } from '../element-base';
import { type ElementList, elementsOn } from '../elements-on';
import {
  GroupStatisticsInput,
  type KindGroup,
  KindStatisticsInput,
  StatisticsField,
  StatisticsWay,
} from './inputs';
import {
  GroupStatisticsOutput,
  KindCell,
  KindRow,
  KindStatisticsOutput,
  StatisticsRow,
} from './outputs';

export class PlotStatistics extends interfaceOf('stat') {}

/** The ways in the order of the columns, whatever their codes. */
const ways = [
  { way: StatisticsWay.Sum, name: 'sum', alias: '合计' },
  { way: StatisticsWay.Avg, name: 'avg', alias: '平均值' },
  { way: StatisticsWay.Count, name: 'count', alias: '总数' },
];

const askedWays = (asked = 0) => ways.filter(({ way }) => asked & way);

/** Counts the elements of a layer, and sums up numbers that their attributes hold. */
export class ElementStatistics extends record(PlotStatistics, {
  kindGroup: optional<KindGroup>(),
  elementLayer: optional<ElementList>(),
}) {
  stat(input: unknown): GroupStatisticsOutput | KindStatisticsOutput | undefined {
    if (isExactly(input, GroupStatisticsInput)) return this.groupStat(input);
    if (isExactly(input, KindStatisticsInput)) return this.kindStat(input);
  }

  /** A row for each item: its elements are those whose attribute of the input's code has its value. */
  groupStat(input: GroupStatisticsInput): GroupStatisticsOutput {
    const { broweName, code } = input;
    const pool = this.extractGroupElements(input);
    const asked = askedWays(input.ways);
    const columns = asked.map(({ name, alias }) => new StatisticsField({ name, alias }));
    const heading = new StatisticsField({ name: broweName, alias: broweName });
    const output = new GroupStatisticsOutput({ fields: [heading, ...columns] });
    for (const { field, value } of input.statItems) {
      const members = pool.filter(({ attributeSet }) => {
        const found = attributeSet.findByDic(code);
        // biome-ignore lint/suspicious/noDoubleEquals: a number and its text are the same
        return found && found.value == value;
      });
      // The attribute of the item's type names another one, which holds the number.
      const held = members.flatMap(({ attributeSet }) => {
        const reference = attributeSet.findByDic(field?.type);
        return (reference && attributeSet.find(reference.ref as string)) ?? [];
      });
      const sum = sumOf(held);
      const row = new StatisticsRow();
      row.add(field?.alias);
      for (const { way } of asked) row.add(summedUp(way, sum, held.length, members.length));
      output.add(row);
    }
    return output;
  }

  /** A row for each kind, with a cell for each way and field. */
  kindStat(input: KindStatisticsInput): KindStatisticsOutput {
    const pool = this.extractKindElements(input);
    const output = new KindStatisticsOutput();
    for (const { kind, statItems } of input.kindItems) {
      // biome-ignore lint/suspicious/noDoubleEquals: a number and its text are the same
      const members = pool.filter(element => element.kind == kind);
      const row = new KindRow({ kind });
      for (const { field } of statItems) {
        const name = field?.name as string;
        const sum = sumOf(members.flatMap(({ attributeSet }) => attributeSet.find(name) ?? []));
        for (const { way } of askedWays(input.ways)) {
          const value = summedUp(way, sum, members.length, members.length);
          row.add(new KindCell({ way, field, value }));
        }
      }
      output.add(row);
    }
    return output;
  }

  extractKindElements({ group }: KindStatisticsInput): ElementBase[] {
    const entry = this.kindGroup?.find(group);
    return elementsOn(this.elementLayer).filter(({ kind }) =>
      this.kindGroup?.contains(entry, kind),
    );
  }

  extractGroupElements({ code }: GroupStatisticsInput): ElementBase[] {
    return elementsOn(this.elementLayer).filter(({ attributeSet }) =>
      attributeSet.containsDic(code),
    );
  }
}

/** "12.5kg" counts as 12.5. */
const sumOf = (attributes: Attribute[]) =>
  attributes.reduce((sum, { value }) => sum + Number.parseFloat(String(value)), 0);

function summedUp(way: number, sum: number, divisor: number, count: number) {
  if (way === StatisticsWay.Sum) return sum;
  return way === StatisticsWay.Avg ? sum / divisor : count;
}
