// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { Color } from '../../symbols/color';
import { Legend, LegendItem } from '../legend';
import { LegendLabel, PictureLabel, TextLabel, TextStyle } from './patterns';

/**
 * Lets the DOM parse the markup, so the tests judge the elements and attributes that come out of
 * it and not the string.
 */
const page = (html: string) => {
  const box = document.createElement('div');
  box.innerHTML = html;
  return box;
};

function legendOf(...contents: string[]) {
  const legend = new Legend({ name: '图例 <b>' });
  for (const content of contents) legend.add(new LegendItem({ content }));
  return legend;
}

// The single quotes in the colour and the address would end their attributes if they weren't
// escaped, and `onclick` or `onerror` would then stand as attributes of their own. `{0}` and `$&`
// mean something to templates and to `replace`, so they show that the text passes through neither.
test('texts from outside are texts, whatever signs they have', () => {
  const text = '<b>1 & 2</b> {0} $& 消防栓';
  const textStyle = new TextStyle({ fontSize: 12, color: "red' onclick='alert(1)" });
  const label = page(new TextLabel({ text, textStyle }).toHtml());
  expect(label.textContent).toBe(text);
  expect(label.firstElementChild?.getAttributeNames()).toEqual(['style']);
  const picture = page(new PictureLabel({ source: "x' onerror='alert(1)", opacity: 0.5 }).toHtml());
  expect(picture.firstElementChild?.hasAttribute('onerror')).toBe(false);
});

// There are floor(items / column) + 1 rows, so an even division leaves an empty last row: 5 items
// in 8 columns become 5 columns, with rows of 5 and 0.
test.each([
  { items: 5, column: 2, rows: [2, 2, 1], after: 2 },
  { items: 5, column: 8, rows: [5, 0], after: 5 },
  { items: 0, column: 3, rows: [0], after: 3 },
  { items: 2, column: 0, rows: [1, 1, 0], after: 1 },
])('$items items in $column columns', ({ items, column, rows, after }) => {
  const legend = legendOf(...Array.from({ length: items }, (_, place) => `<${place}>`));
  const label = Object.assign(new LegendLabel({ legend }), { column });
  const table = page(label.toHtml());
  const cells = [...table.querySelectorAll('tr')].map(row => row.querySelectorAll('.item').length);
  expect(cells).toEqual(rows);
  // `toHtml` writes the column it has limited back to the label. Without items it leaves the field
  // as it was, hence 3 in the third case.
  expect(label.column).toBe(after);
  expect(table.querySelector('.caption')?.textContent).toBe('图例 <b>');
  if (items) expect(table.querySelector('.item')?.textContent).toBe('<0>');
});

test('a legend shows the pictures, colours and dates of renderers', () => {
  const legend = new Legend();
  const built = new Date(0);
  legend.add(new LegendItem({ image: 'data:,a', height: 20, content: built }));
  for (const color of ['#00ff00', new Color({ g: 255 })]) legend.add(new LegendItem({ color }));
  const table = page(new LegendLabel({ legend }).toHtml());
  expect(table.querySelector('img')?.outerHTML).toBe('<img src="data:,a" height="20">');
  // The expected text is worked out here as well, because it depends on the locale and time zone
  // of the machine.
  expect(table.querySelector('.item')?.textContent).toBe(built.toLocaleString());
  const fills = [...table.querySelectorAll('rect')].map(box => box.getAttribute('fill'));
  expect(fills).toEqual(['#00ff00', '#00ff00']);
});

test('pictures of a legend show, but run nothing', () => {
  const legend = legendOf('a');
  const svg = document.createElement('div');
  svg.innerHTML = '<svg onload="alert(1)"><circle r="4"></circle><script>alert(1)</script></svg>';
  // The picture is read from the inside of the element that is given, so the `svg` needs this
  // wrapper around it.
  legend.items[0]!.svg = svg;
  const table = page(new LegendLabel({ legend }).toHtml());
  expect(table.querySelector('circle')).not.toBeNull();
  expect(table.innerHTML).not.toMatch(/script|onload/);
});
