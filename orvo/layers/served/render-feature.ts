import type { FeatureLike } from 'ol/Feature';
import { SdkObject } from '../../core/sdk-object';
import { Envelope } from '../../geometry/envelope';

/** A feature of a vector tile. */
export class RenderFeature extends SdkObject {
  /** The engine's. */
  ofeature: FeatureLike;

  constructor(feature: FeatureLike) {
    super();
    this.ofeature = feature;
  }

  get(key: string): unknown {
    return this.ofeature.get(key);
  }

  getExtent(): Envelope {
    const [minx, miny, maxx, maxy] = this.shape.getExtent();
    return new Envelope({ minx, miny, maxx, maxy });
  }

  /** Name of the layer inside the tile. */
  getLayer(): string | undefined {
    return this.ofeature.get('layer');
  }

  /** The feature stands for its own geometry. */
  getGeometry(): this {
    return this;
  }

  getId() {
    return this.ofeature.getId();
  }

  getProperties(): { key: string; value: unknown }[] {
    return Object.entries(this.ofeature.getProperties())
      .filter(([, value]) => value !== this.shape)
      .map(([key, value]) => ({ key, value }));
  }

  getValue(name: string): unknown {
    return this.getProperties().find(({ key }) => key === name)?.value;
  }

  /** Of the geometry, as GeoJSON names it. */
  getType(): string {
    return this.shape.getType();
  }

  /** What the engine draws; tiles of binary form have features that are shapes themselves. */
  private get shape() {
    return this.ofeature.getGeometry()!;
  }
}
