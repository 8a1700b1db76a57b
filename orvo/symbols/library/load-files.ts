import { Base64Encode } from '../../core/base64-encode';

/*
 * Symbols carry their pictures and models themselves, so that they outlive the files.
 */

/** A picture that may be read again after it was drawn, if its server allows that to other pages. */
export function loadPicture(url = ''): Promise<HTMLImageElement> {
  const picture = new Image();
  picture.crossOrigin = 'anonymous';
  picture.src = url;
  return new Promise((resolve, reject) => {
    picture.onload = () => resolve(picture);
    picture.onerror = () => reject(new Error(`No picture at ${url}`));
  });
}

/** A picture as a data URL, with its size in pixels. */
export async function pictureData(url?: string) {
  const picture = await loadPicture(url);
  const { width, height } = picture;
  const surface = Object.assign(document.createElement('canvas'), { width, height });
  surface.getContext('2d')!.drawImage(picture, 0, 0);
  return { source: surface.toDataURL(), width, height };
}

/** The Base64 text of a file as it stands, whatever the encoding of its texts. */
export async function fileData(url = '', headers?: HeadersInit): Promise<string> {
  const answer = await fetch(url, { headers });
  if (!answer.ok) throw new Error(`${url}: ${answer.status} ${answer.statusText}`);
  return Base64Encode.decode(new Uint8Array(await answer.arrayBuffer()));
}

/**
 * Waits for the file: for callers that go on with its content as soon as they have asked.
 * @param content what the file holds, for the error if there is none
 */
export function readXml(url: string, content: string): Document {
  const request = new XMLHttpRequest();
  request.open('GET', url, false);
  request.overrideMimeType('text/xml');
  request.send();
  const { responseXML, status } = request;
  if (!responseXML || status >= 400) throw new Error(`No ${content} at ${url}: ${status}`);
  return responseXML;
}
