import { SdkObject } from '../core/sdk-object';

/** Measures surfaces, distances and heights on a server. */
export class IMeasureService extends SdkObject {
  constructor(_options?: object) {
    super();
  }

  measureSurface(_input?: unknown, _onResult?: unknown, _onError?: unknown): unknown {
    return undefined;
  }

  measure2D(_input?: unknown, _onResult?: unknown, _onError?: unknown): unknown {
    return undefined;
  }

  measure3D(_input?: unknown, _onResult?: unknown, _onError?: unknown): unknown {
    return undefined;
  }

  altitude(_input?: unknown, _onResult?: unknown, _onError?: unknown): unknown {
    return undefined;
  }

  altitudes(_input?: unknown, _onResult?: unknown, _onError?: unknown): unknown {
    return undefined;
  }
}
