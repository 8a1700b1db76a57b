/*
 * Builds the page once, at load: each sample whose name matches the hash becomes a figure with one
 * SVG. Control points and drawn parts together set the view box, so both fit. Map y grows
 * northward but SVG y downward, so path and viewBox must both negate it.
 */
import { points } from '../geometry/drawn';
import type { Point } from '../geometry/point';
import { extentOf } from '../geometry/point-list';
import type { Part } from './geometry/parts';
import { draw, pathsOf, samples } from './samples';

/**
 * Shows every plot symbol, drawn from the control points of its sample. Part of a name after "#"
 * shows the symbols of that name large.
 */

const wanted = location.hash.slice(1).toLowerCase();
document.body.classList.toggle('large', wanted !== '');

for (const [name, sample] of samples) {
  // Without a hash, wanted is empty and every name includes it.
  if (!name.toLowerCase().includes(wanted)) continue;
  const controls = points(sample.points);
  const parts = draw(name, controls);
  const figure = document.createElement('figure');
  figure.innerHTML = `
    <svg viewBox="${viewBox([...controls, ...parts.flatMap(pathsOf).flat()])}">
      ${parts.map(part => path(kindOf(part), pathsOf(part))).join('')}
      ${path(
        'control',
        controls.map(point => [point]),
      )}
    </svg>
    <figcaption>${name}</figcaption>`;
  document.body.append(figure);
}

addEventListener('hashchange', () => location.reload());

function kindOf(part: Part): string {
  if (!('getParts' in part)) return 'point';
  return 'shell' in part ? 'area' : 'line';
}

function path(kind: string, lines: Point[][]): string {
  const end = kind === 'area' ? 'Z' : '';
  // Repeating the last vertex gives a lone point a segment: (3, 4) becomes "M3 -4,3 -4", which
  // round or square line caps show as a dot.
  const steps = lines
    .filter(line => line.length)
    .map(line => `M${[...line, line.at(-1)!].map(({ x, y }) => `${x} ${-y}`)}${end}`);
  return `<path class="${kind}" d="${steps.join('')}"/>`;
}

function viewBox(vertices: Point[]): string {
  const { minx, maxx, miny, maxy } = extentOf(vertices);
  // Falls back to 1 when all vertices coincide, since a view box of zero size renders nothing.
  const margin = Math.max(maxx - minx, maxy - miny) / 20 || 1;
  const [width, height] = [maxx - minx + 2 * margin, maxy - miny + 2 * margin];
  return `${minx - margin} ${-maxy - margin} ${width} ${height}`;
}
