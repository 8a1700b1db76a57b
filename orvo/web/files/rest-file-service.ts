/*
 * Uploads, downloads and deletes files at a single address, telling the outcome by optional
 * callbacks. Uploading sends a form, while the other two name the file in the query, as
 * remoteFile. All three share the way they build their HTTP client and the way they pass on a
 * failure.
 */
import type { RequestErrorEvent } from '../../core/http/request-error-event';
import { RestHttp } from '../../core/http/rest-http';
import { interfaceOf } from '../../core/interface-of';
import { optional, record } from '../../core/record';
import { addressOf } from '../address';
import type { Failure } from '../ask';

export class IFileService extends interfaceOf('upload', 'download', 'delete') {}

/** Stores files; a client of the older build. */
export class RestFileService extends record(IFileService, {
  url: optional<string>(),
  /** the "Authorization" header, scheme included */
  token: optional<string>(),
}) {
  upload(fileName: string, file: Blob | string, success?: () => void, failure?: Failure) {
    const form = new FormData();
    form.append('path', '');
    form.append('fileName', fileName);
    form.append('file', file);
    // Both handlers go into one then(), so an error thrown by the success callback is not reported
    // as a failed request.
    this.http()
      .post(this.url!, undefined, form)
      .then(() => success?.(), failed(failure));
  }

  download(remoteFile: string, success?: (bytes: ArrayBuffer) => void, failure?: Failure) {
    this.http()
      .get(addressOf(this.url!, '', { remoteFile }), 'arraybuffer')
      .then(bytes => success?.(bytes as ArrayBuffer), failed(failure));
  }

  delete(remoteFile: string, success?: () => void, failure?: Failure) {
    this.http()
      .delete(addressOf(this.url!, '', { remoteFile }))
      .then(() => success?.(), failed(failure));
  }

  private http(): RestHttp {
    // Built for each request, so a changed token counts from the next one on.
    return new RestHttp({ token: this.token });
  }
}

/** Only a request without any answer has an error to tell. */
const failed = (failure?: Failure) => (error: RequestErrorEvent) =>
  error.statusCode ? failure?.() : failure?.(error);
