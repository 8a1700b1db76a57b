import { timestamp } from '../common/helpers/address.ts';

/** What this page marks on. */
const picture = new Image();

/**
 * Loads it as it is now; gives nothing when it got lost. A further try takes the place of the one before, but
 * goes on with what has begun to come: a scanned plan has many megabytes, and cellars have a weak line.
 */
export function loadPicture(address: string): Promise<HTMLImageElement | undefined> {
  if (!picture.naturalWidth) picture.src = timestamp(address);
  return new Promise(resolve => {
    picture.onload = () => resolve(picture);
    picture.onerror = () => resolve(undefined);
  });
}
