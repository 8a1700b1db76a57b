/*
 * Draws a site plan as one SVG string. Every building gets an equal share of the width, and the
 * pieces are joined in painting order: ground, road, trees, buildings, title. Later shapes cover
 * earlier ones.
 */
import { box, label, path, svg } from './svg.ts';

/** A unit's grounds from above, with its buildings. */
export function drawSite(title: string, buildings: string[]) {
  const [width, height] = [1200, 800];
  // Four buildings get (1200 - 200) / 4 = 250 each, so they start at x = 120, 370, 620 and 870 and
  // are 250 * 0.72 = 180 wide.
  const share = (width - 200) / buildings.length;
  const blocks = buildings.map((name, index) => {
    const [x, y] = [120 + index * share, index % 2 ? 380 : 130];
    const [across, down] = [share * 0.72, 220];
    return [
      box(x + 14, y + 14, across, down, { fill: '#000', opacity: 0.18 }),
      box(x, y, across, down, { fill: '#d9d3c7', stroke: '#a39c8d', 'stroke-width': 4 }),
      box(x + 20, y + 20, across - 40, down - 40, { fill: '#c9c2b4' }),
      label(x + across / 2, y + down / 2, 34, name, { fill: '#3a362e' }),
    ].join('');
  });
  const trees = Array.from({ length: 26 }, (_, index) =>
    path(`M${40 + index * 45} ${index % 2 ? 40 : 60}m-16 0a16 16 0 1 0 32 0a16 16 0 1 0-32 0`, {
      fill: index % 3 ? '#5d8a4c' : '#6f9c57',
    }),
  );
  return svg(
    width,
    height,
    [
      box(0, 0, width, height, { fill: '#a9c48f' }),
      box(0, 660, width, 90, { fill: '#8d9299' }),
      path('M0 705H1200', { stroke: '#fff', 'stroke-width': 5, 'stroke-dasharray': '40 30' }),
      ...trees,
      ...blocks,
      label(width / 2, 778, 30, title, { fill: '#2f3d24' }),
    ].join(''),
  );
}
