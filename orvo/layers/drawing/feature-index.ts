import { getUid } from 'ol/util';
import * as differences from '../../core/differences';
import type { DrawnFeature, DrawnSource } from './drawn-feature';

/** The members under which features hold what they draw. */
export type Link = 'Element' | 'Feature' | 'Vector' | 'Heat';

/**
 * Finds the features of a source by what they draw; the source itself would have to be searched. What
 * has left the map comes back by the feature that it had, or it would cover what lay on it: what shares
 * a place in the drawing order is drawn in the order in which the features were made.
 */
export class FeatureIndex {
  /** Mostly one each. What was added twice is drawn twice. */
  private readonly features = new Map<unknown, DrawnFeature[]>();
  /** By what they drew before it left. */
  private former = new WeakMap<object, DrawnFeature>();

  constructor(source: DrawnSource, link: Link) {
    source.on('addfeature', event => {
      const feature = event.feature as DrawnFeature;
      const others = this.features.get(feature[link]);
      if (others) others.push(feature);
      else this.features.set(feature[link], [feature]);
    });
    source.on('removefeature', event => {
      const feature = event.feature as DrawnFeature;
      const others = this.features.get(feature[link])?.filter(other => other !== feature);
      if (others?.length) this.features.set(feature[link], others);
      else this.features.delete(feature[link]);
    });
    source.on('clear', () => {
      this.features.clear();
      this.former = new WeakMap();
    });
  }

  /** The first feature that draws it. */
  get(drawn: object): DrawnFeature | null {
    return this.features.get(drawn)?.[0] ?? null;
  }

  /** Notes what leaves the map, and may come back. */
  keep(drawn: object, feature: DrawnFeature | null) {
    if (!feature) return;
    feature.isFree = true;
    this.former.set(drawn, feature);
  }

  /** Has something else come back in place of what has left. */
  handOn(drawn: object, heir: object) {
    const feature = this.former.get(drawn);
    if (feature) this.former.set(heir, feature);
  }

  /** It then comes back above all others. */
  forget(drawn: object) {
    this.former.delete(drawn);
  }

  /** The feature by which something comes back; none for what is new. */
  take(drawn: object): DrawnFeature | undefined {
    const feature = this.formerOf(drawn);
    if (feature) feature.isFree = false;
    return feature;
  }

  /** It may draw something else by now. */
  private formerOf(drawn: object): DrawnFeature | undefined {
    const feature = this.former.get(drawn);
    return feature?.isFree ? feature : undefined;
  }

  /**
   * Puts something into the list of a layer: what comes back, where it was, and what is new at the end.
   * The list is in the order of the features.
   */
  enlist<Item extends object>(list: Item[], item: Item, partsOf: (item: Item) => object[]) {
    if (differences.addingRaises) for (const part of partsOf(item)) this.forget(part);
    const age = ageOf(partsOf(item).map(part => this.formerOf(part)));
    let [from, to] = [Number.isFinite(age) ? 0 : list.length, list.length];
    while (from < to) {
      const middle = (from + to) >> 1;
      const features = partsOf(list[middle]!).map(part => this.get(part) ?? this.formerOf(part));
      if (ageOf(features) < age) from = middle + 1;
      else to = middle;
    }
    list.splice(from, 0, item);
  }
}

/** When the first of them was made. */
const ageOf = (features: (DrawnFeature | undefined)[]): number =>
  Math.min(
    ...features.map(feature => (feature ? Number(getUid(feature)) : Number.POSITIVE_INFINITY)),
  );
