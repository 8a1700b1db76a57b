import { optional, own, record } from '../core/record';
import { Plot } from '../plot/plot';
import type { PlotAlgorithm } from '../plot/plot-algorithm';
import { CompositeElement, membersOf } from './composite-element';
import type { Element } from './element';

/**
 * A plot symbol: the algorithm makes a geometry for each member, in their order, from the control
 * points of `plot`.
 */
export class PlotElement extends record(CompositeElement, {
  algorithm: optional<PlotAlgorithm>(),
  plot: own(() => new Plot()),
  $type: 'PlotElement',
}) {
  override clone(source: PlotElement) {
    super.clone(source);
    this.plot = source.plot.copy();
    this.algorithm = source.algorithm;
  }

  /** Members are told by their identifiers; one that the other version lacks stays as it is. */
  override replace(other?: PlotElement | null) {
    if (!other) return;
    this.algorithm = other.algorithm;
    this.plot = other.plot;
    for (const element of membersOf(this) as Element[]) {
      const { geometry, symbol, attributeSet } = (other.find(element.id!) ?? element) as Element;
      Object.assign(element, { geometry, symbol, attributeSet });
    }
    this.attributeSet = other.attributeSet;
  }
}
