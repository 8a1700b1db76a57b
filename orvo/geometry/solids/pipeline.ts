import { typeTag } from '../../core/type-tag';
import type { GeometryOptions } from '../geometry';
import { GeometryType } from '../geometry-type';
import { Polyline } from '../lines/polyline';

const $type = typeTag('Pipeline');

export type PipelineOptions = GeometryOptions & { shape?: unknown };

/** Pipes along paths. As a whole it has neither start nor end. */
export class Pipeline extends Polyline {
  /** The form of the pipe, as whoever draws it wants it. */
  shape: unknown;

  constructor(options?: PipelineOptions) {
    super(options);
    this.$type = $type;
    this.shape = options?.shape;
  }

  override getGeometryType(): number {
    return GeometryType.Pipeline;
  }

  override startPoint(): null {
    return null;
  }

  override endPoint(): null {
    return null;
  }

  override copy(): Pipeline {
    return this.copyInto(new Pipeline({ shape: this.shape }));
  }
}
