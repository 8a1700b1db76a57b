import type { Address } from '../core/http/escaped';
import { SdkObject } from '../core/sdk-object';
import type { TgPromise } from './tg-promise';

type Reply = Pick<TgPromise, 'success' | 'error'> | undefined;

/** The HTTP client of the services that answer by callbacks. Bodies are JSON texts. */
export class HttpInterface extends SdkObject {
  delete(_url: Address, _body?: string): Reply {
    return undefined;
  }

  get(_url: Address, _body?: string, _dataType?: string): Reply {
    return undefined;
  }

  post(_url: Address, _body?: string, _dataType?: string): Reply {
    return undefined;
  }

  put(_url: Address, _body?: string, _dataType?: string): Reply {
    return undefined;
  }
}
