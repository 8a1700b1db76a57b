/*
 * Posts a geometry or other input to a measuring service and hands the answer to callbacks. The
 * public methods differ only in their path and in whether the answer is rebuilt; one private
 * method does the sending for them all.
 */
import type { Deserializer } from '../../core/deserializer';
import type { IHttp } from '../../core/http/i-http';
import { nonEmpty, optional, record } from '../../core/record';
import { IMeasureService } from '../../measure/i-measure-service';
import { addressOf } from '../address';
import { ask, type Failure, type Success } from '../ask';
import { rebuilt } from '../call';

export class AreaAndLengthResult extends record({
  $type: 'AreaAndLengthResult',
  length: nonEmpty(0),
  area: nonEmpty(0),
}) {}

/**
 * Labelled tuple for the rest parameters, so the public methods can pass their arguments on as one
 * value.
 */
type Asked = [input: unknown, success?: Success, failure?: Failure];

/** Measures on a server. */
export class RestMeasureService extends record(IMeasureService, {
  http: optional<IHttp>(),
  url: optional<string>(),
  deserializer: optional<Deserializer>(),
}) {
  measureSurface(...asked: Asked) {
    this.measure('measureSurface', asked, rebuilt);
  }

  measure2D(...asked: Asked) {
    this.measure('measure2D', asked, rebuilt);
  }

  measure3D(...asked: Asked) {
    this.measure('measure3D', asked, rebuilt);
  }

  altitudes(...asked: Asked) {
    this.measure('altitudes', asked, rebuilt);
  }

  /** Gives the answer as it was sent: a number. */
  altitude(...asked: Asked) {
    // No reader is passed, so read stays undefined in measure.
    this.measure('altitude', asked);
  }

  /**
   * Nothing is returned: a caller learns the outcome only through the callbacks.
   */
  private measure(path: string, [input, success, failure]: Asked, read?: typeof rebuilt) {
    ask(this, addressOf(this.url!, path), { verb: 'post', body: input, read }).then(
      answer => success?.(answer),
      error => failure?.(error),
    );
  }
}
