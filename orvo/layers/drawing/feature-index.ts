import type { DrawnFeature, DrawnSource } from './drawn-feature';

/** The members under which features hold what they draw. */
export type Link = 'Element' | 'Feature' | 'Vector' | 'Heat';

/** Finds the features of a source by what they draw; the source itself would have to be searched. */
export class FeatureIndex {
  /** Mostly one each. What was added twice is drawn twice. */
  private readonly features = new Map<unknown, DrawnFeature[]>();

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
    source.on('clear', () => this.features.clear());
  }

  /** The first feature that draws it. */
  get(drawn: object): DrawnFeature | null {
    return this.features.get(drawn)?.[0] ?? null;
  }
}
