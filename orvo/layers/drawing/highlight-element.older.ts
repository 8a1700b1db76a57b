import { isExactly } from '../../core/by-class';
import { Envelope } from '../../geometry/envelope';
import type { DrawnFeature } from './drawn-feature';
import { removeHandles } from './handles';
import { HighlightElement as Highlighting } from './highlight-element.ts';

/** The corners of a box are only marked: no tool reshapes it by them, and they stay with the box. */
export class HighlightElement extends Highlighting {
  override highLight(feature?: DrawnFeature | null) {
    if (feature && isExactly(feature.Geometry, Envelope)) removeHandles(this.canvas, feature);
    super.highLight(feature);
  }
}
