import './camera.css';
import { element, overlays } from './dom.ts';

let last: Promise<unknown> = Promise.resolve();

/**
 * The camera or microphone; nothing when there is none or the user refuses. One question after the
 * other: some phones stop the first camera picture when a second is asked for.
 */
export function openMedia(wanted: MediaStreamConstraints): Promise<MediaStream | undefined> {
  const stream = last
    .then(() => navigator.mediaDevices?.getUserMedia(wanted))
    .catch(() => undefined);
  last = stream;
  return stream;
}

export function stopMedia(stream: MediaStream | undefined): void {
  for (const track of stream?.getTracks() ?? []) track.stop();
}

/** Shows the back camera's picture, as near to the width as it can; false when there is none. */
export async function showCamera(
  video: HTMLVideoElement,
  width: number,
  ended: AbortSignal,
): Promise<boolean> {
  const stream = await openMedia({
    video: { facingMode: 'environment', width: { ideal: width }, height: { ideal: width * 0.75 } },
  });
  if (ended.aborted) stopMedia(stream);
  if (!stream || ended.aborted) return false;
  ended.addEventListener('abort', () => stopMedia(stream));
  video.srcObject = stream;
  await video.play().catch(() => undefined);
  return true;
}

export function cameraPicture(): HTMLVideoElement {
  const video = element('video');
  video.muted = true;
  video.playsInline = true;
  return video;
}

/** Lets the user choose a picture, or take one with the phone's own camera. */
export function choosePicture(source: 'camera' | 'library'): Promise<File | undefined> {
  return new Promise(resolve => {
    const input = element('input');
    input.type = 'file';
    input.accept = 'image/*';
    if (source === 'camera') input.capture = 'environment';
    input.hidden = true;
    const end = () => {
      input.remove();
      resolve(input.files?.[0]);
    };
    input.addEventListener('change', end);
    input.addEventListener('cancel', end);
    overlays.append(input);
    input.click();
  });
}

/** A picture from a file, upright; nothing when the browser can't read it. */
export async function readPicture(file: File): Promise<HTMLImageElement | undefined> {
  const picture = element('img');
  picture.src = URL.createObjectURL(file);
  const isRead = await picture.decode().then(
    () => true,
    () => false,
  );
  URL.revokeObjectURL(picture.src);
  return isRead ? picture : undefined;
}

/** Copies a picture, made smaller when one of its sides is longer than allowed. */
export function copyPicture(
  picture: HTMLImageElement | HTMLCanvasElement,
  longest: number,
): HTMLCanvasElement {
  const scale = Math.min(1, longest / Math.max(picture.width, picture.height));
  const copy = element('canvas');
  copy.width = Math.round(picture.width * scale);
  copy.height = Math.round(picture.height * scale);
  const context = copy.getContext('2d')!;
  context.imageSmoothingQuality = 'high';
  // A photo has no transparent places.
  context.fillStyle = '#fff';
  context.fillRect(0, 0, copy.width, copy.height);
  context.drawImage(picture, 0, 0, copy.width, copy.height);
  return copy;
}
