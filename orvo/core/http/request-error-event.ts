import { SdkObject } from '../sdk-object';

/** What a failed request is rejected with; without a status there was no answer at all. */
export class RequestErrorEvent extends SdkObject {
  statusCode?: number;
  response?: unknown;
  responseHeaders?: unknown;

  /** @param responseHeaders a header block as text is read into a record */
  constructor(statusCode?: number, response?: unknown, responseHeaders?: unknown) {
    super();
    this.statusCode = statusCode;
    this.response = response;
    this.responseHeaders =
      typeof responseHeaders === 'string' ? readHeaders(responseHeaders) : responseHeaders;
  }

  override toString(): string {
    const status = this.statusCode ? ` Status Code: ${this.statusCode}` : '';
    return `Request has failed.${status}`;
  }
}

function readHeaders(block: string): Record<string, string> {
  const headers: Record<string, string> = {};
  for (const line of block.split('\r\n')) {
    const colon = line.indexOf(': ');
    if (colon > 0) headers[line.slice(0, colon)] = line.slice(colon + 2);
  }
  return headers;
}
