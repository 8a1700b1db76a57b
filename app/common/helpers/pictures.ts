import { bridge } from 'platform';

/** The address of a picture, or of the placeholder where there is none. */
export const transDefaultImg = (address?: string | null) =>
  address || bridge.resolve('widget://img/emptyImg/imgnone.png');

/** Tells whether a picture can be had: one that loads is there, one that is `late` may still come. */
export function isHasImg(address: string, there: () => void, missing: (late: boolean) => void) {
  checkImgExists(
    address,
    () => there(),
    picture => {
      if (!picture.naturalWidth) return missing(!picture.complete);
      // One that has begun to come is there. Who shows it needs the whole line.
      picture.src = '';
      there();
    },
  );
}

/** A picture that hasn't come after so many milliseconds counts as missing. */
export const PATIENCE = 30_000;

/** The same, handing over the picture. */
export function checkImgExists(
  address: string,
  there: (picture: HTMLImageElement) => void,
  missing: (picture: HTMLImageElement) => void,
) {
  const picture = new Image();
  const end = (tell: typeof there) => () => {
    clearTimeout(timer);
    picture.onload = picture.onerror = null;
    tell(picture);
  };
  const timer = setTimeout(end(missing), PATIENCE);
  picture.onload = end(there);
  picture.onerror = end(missing);
  picture.src = address;
}
