import Stroke from 'ol/style/Stroke';
import type { Color } from '../color';
import { LineStyle } from '../line-style';

/** Dash patterns grow with the line, somewhat slower. */
const DASH_SCALE = 0.8;

/** @param style index of `LineStyle`; without one the line is solid */
export function stroke(color?: Color, thickness?: number, style?: number): Stroke | undefined {
  const given = Number(thickness ?? 1); // Hosts also write measures as texts.
  if (given <= 0) return undefined; // The engine would draw a thin line all the same.
  const width = given || 1;
  const lineDash = LineStyle[style ?? -1]?.map(length => length * width * DASH_SCALE);
  return new Stroke({ color: color?.toArray(), width, lineDash });
}

export const radians = (degrees?: number) => ((degrees ?? 0) * Math.PI) / 180 || 0;
