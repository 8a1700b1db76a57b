/*
 * Checks the two tables that `ElementStatistics` makes from small layers built in memory.
 * `element` and `entity` build the contents, and `layerOf` wraps them in the count and getter
 * through which a layer is read. Whole rows are compared, so the order of columns and cells is
 * checked along with the numbers.
 */
import { expect, test } from 'vitest';
import { GElement } from '../../features/entities/g-element';
import { Field } from '../../features/field';
import { Fields } from '../../features/fields';
import { Attribute } from '../attribute';
import { Element } from '../element';
import { ElementStatistics } from './element-statistics';
import {
  GroupStatisticsInput,
  KindGroup,
  KindStatisticsInput,
  KindStatisticsItem,
  StatisticsField,
  StatisticsItem,
} from './inputs';

/** An element of a kind, with attributes given as name, value, dictionary code and reference. */
function element(kind: string, ...attributes: [string, unknown, string?, string?][]) {
  const made = new Element({ kind });
  for (const [name, value, dic, ref] of attributes) {
    made.attributeSet.add(new Attribute({ name, value, dic, ref }));
  }
  return made;
}

/** An entity that is shown by an element. */
function entity(element: Element | null) {
  const fields = new Fields();
  fields.add(new Field({ name: 'shape', dataType: 401 }));
  const made = new GElement({ fields });
  made.setElement(element);
  return made;
}

const layerOf = (...elements: (Element | GElement)[]) => ({
  getCount: () => elements.length,
  get: (index: number) => elements[index],
});

test('groups are summed up in the order sum, average, count', () => {
  // Three elements match code and value 7, be it text or number, bare or inside an entity. The
  // third refers to an attribute that it lacks, so it is counted but gives no number. The entity
  // without an element gives nothing.
  const elementLayer = layerOf(
    element('1', ['class', '7', '7'], ['load', 'W', '', 'weight'], ['weight', '12.5kg']),
    element('1', ['class', 7, 7 as never], ['load', 'W', '', 'weight'], ['weight', ' 7.5']),
    entity(element('1', ['class', '7', '7'], ['load', 'W', '', 'missing'])),
    entity(null),
    element('1', ['class', '8', '8']),
  );
  const input = new GroupStatisticsInput({ code: 7, broweName: '类别' });
  // 'W' is the dictionary code of 'load', whose reference names 'weight', the attribute that is
  // summed.
  const field = new StatisticsField({ name: 'w', alias: '重量', type: 'W' });
  input.add(new StatisticsItem({ field, value: '7' }));
  input.add(new StatisticsItem({ field, value: '9' }));
  const statistics = new ElementStatistics({ elementLayer });
  const table = (ways: number) => {
    const output = statistics.groupStat(Object.assign(input, { ways }));
    return [output.fields.map(({ alias }) => alias), ...output.rows.map(({ values }) => values)];
  };
  // 12.5 + 7.5 = 20, and the average divides by the two numbers found, not by the three members.
  // No element has the value 9, so its average is 0 / 0.
  expect(table(7)).toEqual([
    ['类别', '合计', '平均值', '总数'],
    ['重量', 20, 10, 3],
    ['重量', 0, Number.NaN, 0],
  ]);
  // 5 is Count 1 + Avg 4, so the sum is left out.
  expect(table(5)[1]).toEqual(['重量', 10, 3]);
  expect(table(0)).toEqual([['类别'], ['重量'], ['重量']]);
});

test('kinds are summed up cell by cell; who lacks the attribute counts in the average', () => {
  const kindGroup = new KindGroup();
  kindGroup.add({ type: 'teams', dic: [3, 4] });
  const elementLayer = layerOf(element('3', ['men', '10']), element('3'), element('5', ['men', 1]));
  const input = new KindStatisticsInput({ ways: 7, group: 'teams' });
  for (const kind of [3, 4]) {
    const item = new KindStatisticsItem({ kind });
    item.add(new StatisticsItem({ field: new StatisticsField({ name: 'men' }) }));
    input.add(item);
  }
  const statistics = new ElementStatistics({ kindGroup, elementLayer });
  const cells = () =>
    statistics.kindStat(input).rows.map(row => row.cells.map(({ way, value }) => [way, value]));
  // Both elements of kind 3 share the 10 men, which makes 5. Kind 4 is in the group but has no
  // elements. Kind 5 is outside the group and its value never enters.
  expect(cells()).toEqual([
    [
      [2, 10],
      [4, 5],
      [1, 2],
    ],
    [
      [2, 0],
      [4, Number.NaN],
      [1, 0],
    ],
  ]);
  expect(input.contains(new KindStatisticsItem({ kind: '3' }))).toBe(true);
  expect(statistics.stat({})).toBeUndefined();
  // The rows come from the items of the input, so they remain when no element belongs to the
  // group.
  input.group = 'unknown';
  expect(cells()[0]?.[2]).toEqual([1, 0]);
});
