/*
 * Turns a short row and a style into the base class of a rendezvous area. Drawing computes the
 * outline from the controls, copies it into those fields that the row names, and later reads it
 * back from there.
 */
import type { Coordinates } from '../geometry/coordinates';
import { lines, type Part } from './geometry/parts';
import { guidePoints, type RendezvousStyle, rendezvousOutline } from './geometry/rendezvous';
import { plotSymbol } from './plot-symbol';

type Row = {
  $type: string;
  type: string;
  fields?: Record<string, unknown>;
  linesIn?: string;
  answersLast?: boolean;
  draw(area: Area): Part[];
};

type Area = ReturnType<typeof rendezvousOutline>;

/** The base of a rendezvous area: a smooth outline over two or three points. */
export function rendezvousArea({ fields = {}, ...row }: Row, style: RendezvousStyle) {
  const Base = plotSymbol({
    ...row,
    points: [2, 3],
    wholeFromStart: true,
    fields,
    from: (controls, cursor) => rendezvousOutline(controls, cursor, style),
    // Only names listed in `fields` are filled, so a symbol without `bzPoints` gets no such field.
    keeps({ outline }) {
      const kept: Record<string, unknown> = { bzPoints: outline, drawLine: lines(outline) };
      return Object.fromEntries(Object.keys(fields).map(name => [name, kept[name]]));
    },
    // Guides aren't kept, hence the empty list. Without an outline the base falls back on what it
    // drew last.
    finds({ bzPoints }) {
      const outline = bzPoints as Coordinates[] | undefined;
      return outline?.length ? { outline, guides: [] } : undefined;
    },
  });
  return Object.assign(Base, {
    /** Fills two points with those on a sloping line at a distance from its centre. */
    calculatePoints(
      slope: number,
      center: Coordinates,
      radius: number,
      low: Coordinates,
      high: Coordinates,
    ) {
      // The results go into the two points passed in; nothing is returned.
      const [first, second] = guidePoints(slope, center, radius, style.whole);
      Object.assign(low, first);
      Object.assign(high, second);
    },
  });
}
