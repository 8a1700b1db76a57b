import * as differences from '../core/differences';

/** The address of a marker's picture, for the engine and the page. */
export function pictureAddress(source = '', type = 'png'): string {
  // An address has a dot or a colon, Base64 text has neither.
  if (!differences.barePictures || !source || /[.:]/.test(source)) return source;
  return `data:image/${type};base64,${source}`;
}
