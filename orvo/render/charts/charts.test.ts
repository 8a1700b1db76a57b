// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import { BarChart, LineChart, PieChart } from './charts';
import type { StatChart } from './stat-chart';

const fields = ['a', 'b', 'c'].map(name => ({ name, alias: name.toUpperCase() }));
/**
 * Stands in for a feature: a field's place in 'abc' picks its value. With valued(0.1, 0.2), field
 * c has none and gives undefined.
 */
const valued = (...values: number[]) => ({
  getValue: (name: string) => values['abc'.indexOf(name)],
});

type Series = { radius: unknown; label: { normal: { formatter(): string } } };
/**
 * Gives undefined instead of throwing when the chart has nothing to draw.
 */
const seriesOf = (chart: StatChart, feature: object) =>
  (chart.getOption(feature as never)?.data.series as Series[] | undefined)?.[0];

test('a chart without anything to see isn’t drawn, but for bars', () => {
  const drawn = [BarChart, LineChart, PieChart].map(
    Chart => new Chart({ fields }).getOption(valued(0, 0, 0)) !== undefined,
  );
  expect(drawn).toEqual([true, false, false]);
});

test('a doughnut shows the total of what is there, as on paper', () => {
  // Plain addition would give 0.30000000000000004. The missing third value counts as zero.
  const series = seriesOf(new PieChart({ fields }), valued(0.1, 0.2));
  expect(series?.label.normal.formatter()).toBe('0.3');
});

test('a pie takes the radius of its feature, when that has a say', () => {
  const chart = new PieChart({ fields, options: { radius: '40%' } });
  const feature = valued(1, 2, 3);
  // An empty extend still takes the place of the chart's options, so the last radius is the
  // default of a whole pie, 80%, and not 40%.
  const radii = [feature, { ...feature, extend: { radius: 9 } }, { ...feature, extend: {} }];
  expect(radii.map(each => seriesOf(chart, each)?.radius)).toEqual(['40%', 9, '80%']);
});

test('the legend has a colour for each field', () => {
  const legendOf = (chart: StatChart) => chart.getOption(valued(1, 2, 3))?.legend;
  // Two colours for three fields: the third entry falls back to black.
  const colored = new BarChart({ fields, options: { color: ['#111111', '#222222'] } });
  expect(legendOf(colored)?.at(-1)).toEqual({ name: 'C', color: '#000' });
  // Empty options also replace the preset colours, which leaves bare names for bars and green for
  // a line.
  expect(legendOf(new BarChart({ fields, options: {} }))).toEqual(['A', 'B', 'C']);
  const line = new LineChart({ fields, options: {} });
  expect(legendOf(line)?.[0]).toEqual({ name: 'A', color: '#00FF00' });
});
