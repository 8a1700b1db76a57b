import { SdkObject } from '../sdk-object';

/** The HTTP client that the service clients expect; every operation takes the same arguments. */
export class IHttp extends SdkObject {
  delete(_url: string, _responseType?: string, _body?: string, _contentType?: string): unknown {
    return undefined;
  }

  get(_url: string, _responseType?: string, _body?: string, _contentType?: string): unknown {
    return undefined;
  }

  post(_url: string, _responseType?: string, _body?: string, _contentType?: string): unknown {
    return undefined;
  }

  put(_url: string, _responseType?: string, _body?: string, _contentType?: string): unknown {
    return undefined;
  }
}
