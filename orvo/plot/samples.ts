/// <reference types="vite/client" />
import { points } from '../geometry/drawn';
import type { Point } from '../geometry/point';
import * as plot from '.';
import type { Part } from './geometry/parts';
import { Plot } from './plot';
import type { PlotAlgorithm } from './plot-algorithm';

/** Samples of every plot symbol, for the tests and the gallery. */

type ClassName = keyof typeof plot;

export type Sample = {
  /** Control points that show the symbol well: "0 0,60 40,120 0". */
  points: string;
  /**
   * Worked examples: what control points give, a line for each path. After ">" stands the cursor.
   * The first path of a part names its class, "..." skips any number of lines, and a long path shows
   * as its first point, the number of its points and its last: "0 0 (101) 130 0".
   */
  drawn?: Record<string, string[]>;
  /** What doesn't turn or grow with the control points: signs along the axes, sizes in map units. */
  fixed?: ('direction' | 'size')[];
};

export type Samples = { [Name in ClassName]?: Sample };

const files = import.meta.glob<{ samples: Samples }>('./*/*.samples.ts', { eager: true });

export const samples = Object.values(files).flatMap(
  file => Object.entries(file.samples) as [ClassName, Sample][],
);

/** Everything that the folder publishes; most of it are plot symbols. */
export const classes = { ...plot } as unknown as Record<string, typeof PlotAlgorithm>;

export function plotOf(controls: Point[]): Plot {
  const record = new Plot();
  record.setControlPoints(controls);
  return record;
}

export function draw(name: ClassName, controls: Point[], cursor?: Point): Part[] {
  return new classes[name]().createGeometries(plotOf(controls), cursor) as Part[];
}

/** Draws "0 0,10 0 > 20 0". */
export function drawText(name: ClassName, text: string): Part[] {
  const [controls, cursor] = text.split(' > ').map(points);
  return draw(name, controls, cursor?.[0]);
}

/** The paths, rings or the point of a part. */
export function pathsOf(part: Part): Point[][] {
  return 'getParts' in part ? part.getParts().map(path => path.points) : [[part]];
}
