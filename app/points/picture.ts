import { timestamp } from '../common/helpers/address.ts';

/** The tries to load what this page marks on that may still succeed. */
let tries: HTMLImageElement[] = [];

/**
 * Loads it as it is now; gives nothing when it got lost. A further try begins beside the one that is coming, and
 * the first to come whole counts: a scanned plan has many megabytes, and cellars have a weak line or a dead one.
 */
export function loadPicture(address: string): Promise<HTMLImageElement | undefined> {
  keepOnly(tries.find(({ naturalWidth }) => naturalWidth));
  const anew = new Image();
  anew.src = timestamp(address);
  tries.push(anew);
  return new Promise(resolve => {
    for (const picture of tries) {
      picture.onload = () => {
        keepOnly(picture);
        resolve(picture);
      };
      picture.onerror = () => {
        tries = tries.filter(other => other !== picture);
        if (!tries.length) resolve(undefined);
      };
    }
  });
}

/** Ends all others, which would share the line. */
function keepOnly(picture?: HTMLImageElement) {
  for (const other of tries) {
    if (other === picture) continue;
    other.onload = other.onerror = null;
    other.src = '';
  }
  tries = picture ? [picture] : [];
}
