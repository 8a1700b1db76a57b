import { SdkObject } from '../sdk-object';
import type { Address } from './escaped';

export type Body = XMLHttpRequestBodyInit | null;

/** The HTTP client that the service clients expect; every operation takes the same arguments. */
export class IHttp extends SdkObject {
  delete(_url: Address, _responseType?: string, _body?: Body, _contentType?: string): unknown {
    return undefined;
  }

  get(_url: Address, _responseType?: string, _body?: Body, _contentType?: string): unknown {
    return undefined;
  }

  post(_url: Address, _responseType?: string, _body?: Body, _contentType?: string): unknown {
    return undefined;
  }

  put(_url: Address, _responseType?: string, _body?: Body, _contentType?: string): unknown {
    return undefined;
  }
}
