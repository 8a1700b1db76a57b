import { lastBase } from '../core/mix';
import { typeTag } from '../core/type-tag';
import type { Point } from '../geometry/point';
import { first } from './control-points';
import { lines, mark, type Part } from './geometry/parts';
import type { Plot } from './plot';
import { PlotAlgorithm, type PointLimits } from './plot-algorithm';

type Fields = Record<string, unknown>;

/** A plot symbol: a row of data and a function from points to parts. */
type SymbolRow<Drawn> = {
  /** The name by which readers find the class; no two classes share one. */
  $type: string;
  /** What `getType` answers. */
  type?: string;
  /** The fewest and the most control points. */
  points: [least: number, most: number];
  /** Options may ask for other limits; the record given then gets those that count. */
  adjustable?: boolean;
  /** With one control point it is drawn whole, not as a line to the pointer. */
  wholeFromStart?: boolean;
  /** What its own fields hold at first; most symbols have two that are empty. */
  fields?: Fields;
  /** The same for fields that stored elements have ahead of the common ones. */
  fieldsAhead?: Fields;

  /** Makes of the points what the symbol is drawn from; `control-points.ts` has the usual ways. */
  from(controls: Point[], cursor?: Point, isMoving?: boolean): Drawn;
  /**
   * Makes the parts: always as many, of the same kinds and in the same order.
   * @param scale multiplies the sizes that hosts may have drawn larger
   * @param symbol for symbols with operations that hosts may replace
   */
  draw(drawn: Drawn, scale: number, symbol: object): Part[];
  /** The fields in which hosts find what the symbol was last drawn from. */
  keeps?(drawn: Drawn): Fields;
  /** Reads it from the fields again, which a symbol has also when it comes from storage. */
  finds?(fields: Fields): Drawn | undefined;
  /** The field in which hosts find the lines that were drawn last. */
  linesIn?: string;
  /** Who asks for the parts once more gets the last one, not a list. */
  answersLast?: boolean;
};

/** Each symbol has lists and points of its own. */
function fresh<T>(value: T): T {
  if (!value || typeof value !== 'object') return value;
  if (Array.isArray(value)) return value.map(fresh) as T;
  return Object.fromEntries(Object.entries(value).map(([name, part]) => [name, fresh(part)])) as T;
}

/** Hosts find points in the lists, also where the symbol is drawn from bare places. */
const withPoints = (fields: Fields = {}): Fields =>
  Object.fromEntries(
    Object.entries(fields).map(([name, value]) => [
      name,
      Array.isArray(value) ? value.map(place => ('$type' in place ? place : mark(place))) : value,
    ]),
  );

/** What each object drew last. It stays out of the object, so that it isn't stored with it. */
const lastDrawn = new WeakMap<object, unknown>();

/**
 * The base of a plot symbol: `class CircleAlgorithm extends plotSymbol({ ... }) {}`.
 * @param Base another symbol, when hosts know this one as derived from it
 */
export function plotSymbol<Drawn, Of extends PlotAlgorithm = PlotAlgorithm>(
  row: SymbolRow<Drawn>,
  Base?: new () => Of,
): new (
  options?: PointLimits | null,
) => Of;
export function plotSymbol(row: SymbolRow<unknown>, Base = PlotAlgorithm): typeof PlotAlgorithm {
  const [minCpt, maxCpt] = row.points;
  const { fields = { p1: null, p2: null }, fieldsAhead } = row;
  const redraw = (symbol: object, scale: number) => {
    const drawn = row.finds?.(symbol as Fields) ?? lastDrawn.get(symbol);
    return drawn ? row.draw(drawn, scale, symbol) : [];
  };

  return class extends Base {
    static readonly [lastBase]: typeof PlotAlgorithm = Base;

    constructor(
      options?: PointLimits | null,
      ahead: object = { $type: typeTag(row.$type), ...fresh(fieldsAhead) },
    ) {
      const limits = (row.adjustable && options) || {};
      limits.minCpt ||= minCpt;
      limits.maxCpt ||= maxCpt;
      super(limits, ahead);
      Object.assign(this, fresh(fields));
    }

    override createGeometries(
      plot: Plot,
      cursor?: Point | null,
      isMoving?: boolean,
    ): Part[] | undefined {
      const controls = plot.getControlPoints();
      const pointer = cursor ?? undefined;
      // Without a second point there is nothing to see.
      if (controls.length === 1 && !pointer && maxCpt > 1) return undefined;
      const [p1, p2] = first(2)(controls, pointer);
      const isLine = controls.length === 1 && !row.wholeFromStart;
      if ('p2' in this && (isLine || maxCpt === 2)) Object.assign(this, { p1, p2 });
      if (isLine) return [lines([p1, p2])];
      const drawn = row.from(controls, pointer, isMoving);
      lastDrawn.set(this, drawn);
      Object.assign(this, withPoints(row.keeps?.(drawn)));
      // Hosts derive symbols whose parts are others.
      const own = this.getGraphParts(1);
      const parts = row.answersLast ? [...redraw(this, 1).slice(0, -1), own as never] : own;
      if (row.linesIn) Object.assign(this, { [row.linesIn]: parts.at(-1) });
      return parts;
    }

    /** Draws once more what the last `createGeometries` drew. */
    override getGraphParts(scale: number): Part[] {
      const parts = redraw(this, scale);
      return row.answersLast ? (parts.at(-1) as never) : parts;
    }

    override getType(): string {
      return row.type ?? super.getType();
    }
  };
}
