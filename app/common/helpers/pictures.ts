import { bridge } from 'platform';

/** The address of a picture, or of the placeholder where there is none. */
export const transDefaultImg = (address?: string | null) =>
  address || bridge.resolve('widget://img/emptyImg/imgnone.png');

/** Tells whether a picture can be had: one that loads is there. */
export function isHasImg(address: string, there: () => void, missing: () => void) {
  checkImgExists(
    address,
    () => there(),
    () => missing(),
  );
}

/** The same, handing over the picture. */
export function checkImgExists(
  address: string,
  there: (picture: HTMLImageElement) => void,
  missing: (picture: HTMLImageElement) => void,
) {
  const picture = new Image();
  picture.onload = () => there(picture);
  picture.onerror = () => missing(picture);
  picture.src = address;
}
