/*
 * Builds small trees of elements and checks how they are copied, linked, saved, replaced and
 * searched. `place` makes a leaf with the same values each time, and `group` fills a whole with
 * such leaves or with other groups. Tests that look at the links to a parent call `reset` first,
 * since that is what sets them.
 */
import { expect, test } from 'vitest';
import orvo from '..';
import { Point } from '../geometry/point';
import { Plot } from '../plot/plot';
import { SimpleMarkerSymbol } from '../symbols';
import { Attribute, CompositeElement, Element, PlotElement } from '.';

function place(name: string) {
  const element = new Element({
    name,
    id: name,
    tag: { device: name },
    geometry: new Point({ x: 1, y: 2 }),
    symbol: new SimpleMarkerSymbol(),
  });
  element.attributeSet.add(new Attribute({ name: 'men', value: '12', dic: '301' }));
  return element;
}

function group<T extends CompositeElement>(whole: T, ...members: (Element | CompositeElement)[]) {
  for (const member of members) whole.add(member);
  return whole;
}

test('a copy is independent, apart from the tag, and has identifiers of its own', () => {
  const plot = group(new PlotElement({ id: 'p', name: 'march' }), place('a'), new Element());
  plot.plot.addControlPoint(new Point({ x: 5 }));
  // Gives the originals a parent, so that `parent: undefined` below proves that copies don't take
  // it over.
  plot.reset();
  const copy = plot.copy();
  const [first, second] = copy.elements as Element[];
  expect(copy).toMatchObject({ name: 'march', plot: { controlPoints: [{ x: 5 }] } });
  expect(first).toMatchObject({ name: 'a', geometry: { x: 1 }, parent: undefined });
  expect(second).toMatchObject({ geometry: null, symbol: null });
  // Five different identifiers: the two given ones and a new one for the copy and each of its
  // members.
  expect(new Set(['p', 'a', copy.id, first!.id, second!.id]).size).toBe(5);

  const original = plot.getItem(0) as Element;
  expect(first!.tag).toBe(original.tag);
  // Changes the copy's geometry, attribute and control point in place; a shared object would let
  // the change through to the original.
  Object.assign(first!.geometry!, { x: 9 });
  first!.attributeSet.getItem(0)!.value = 0;
  copy.plot.controlPoints[0]!.x = 9;
  expect(original).toMatchObject({
    geometry: { x: 1 },
    attributeSet: { attributes: [{ value: '12' }] },
  });
  expect(plot.plot.controlPoints[0]!.x).toBe(5);
});

test('groups within groups are linked, and saved without the links', () => {
  const inner = group(new CompositeElement(), place('a'));
  const outer = group(new CompositeElement({ name: 'outer' }), inner, place('b'));
  outer.reset();
  expect([inner.parent, inner.getItem(0)!.parent]).toEqual([outer, inner]);
  outer.setName('all');
  expect([outer, inner.getItem(0), outer.getItem(1)].map(element => element!.name)).toEqual([
    'outer',
    'all',
    'all',
  ]);
  expect([outer.find('b'), outer.find('a')]).toEqual([outer.getItem(1), null]);

  // `toJSON` writes null for a parent that is set. Otherwise member and group would refer to each
  // other in a circle, and `JSON.stringify` would throw.
  const received = new orvo.core.Deserializer().create(JSON.stringify(outer));
  expect([inner.parent, inner.getItem(0)!.parent]).toEqual([outer, inner]);
  // Sets the members' parents to null, as they were saved, so that both trees can be equal.
  outer.unReset();
  expect(received).toEqual(outer);
});

test('a received version replaces what belongs to the same members', () => {
  const [a, b] = [place('a'), place('b')];
  const shown = group(new PlotElement({ name: 'shown' }), a, b);
  const received = group(new PlotElement({ name: 'received' }), place('a'));
  Object.assign(received.getItem(0) as Element, { geometry: new Point({ x: 7 }) });
  // Null must change nothing. The version after it holds only `a`, so `b` keeps its x of 1.
  shown.replace(null);
  shown.replace(received);
  expect(shown).toMatchObject({
    name: 'shown',
    elements: [{ geometry: { x: 7 } }, { geometry: { x: 1 } }],
  });
  expect(shown.elements).toEqual([a, b]);
  // The plot is taken over as the same object, not as a copy.
  expect(shown.plot).toBe(received.plot);
  expect(shown.plot).toBeInstanceOf(Plot);
});

test('attributes are found by name and by value', () => {
  const { attributeSet } = place('a');
  const [men] = attributeSet.attributes;
  expect([attributeSet.find('men'), attributeSet.findByDic(12)]).toEqual([men, men]);
  // The name is men and the value 12, so neither search looks at the other's field or at the code
  // 301.
  expect([attributeSet.find('12'), attributeSet.findByDic('301')]).toEqual([null, null]);
  expect([attributeSet.containsDic(301), attributeSet.contains('301')]).toEqual([true, false]);
  // Removing an attribute that isn't in the set leaves the set as it was.
  attributeSet.remove(new Attribute());
  expect(attributeSet.getCount()).toBe(1);
});
