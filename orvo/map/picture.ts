import type EngineMap from 'ol/Map';
import { Guid } from '../core/guid';
import { sizedPicture } from '../symbols/styles/sized-drawing';
import { askForMarkers, isPicture, isReadable, picturesOf, showsClosedPicture } from './readable';

/** Draws a map with all that lies over it. Rejects when it shows pictures that no other page may read. */
export async function pictureOf(map: EngineMap): Promise<HTMLCanvasElement> {
  const target = map.getTargetElement() as HTMLElement;
  // A box that has just come may lead the map elsewhere, once it is drawn.
  do {
    await settled(map, target);
    await drawn(map);
  } while (map.getView().getAnimating());
  if (!isReadable(target)) {
    await askForMarkers(map);
    await drawn(map);
  }
  // The picture would lack them, and whatever lies on the same canvas, without a word.
  if (!isReadable(target) || (await showsClosedPicture(target))) {
    throw new Error('The map shows pictures that others may not read');
  }
  const { default: draw } = await import('html2canvas-pro');
  return draw(target, {
    useCORS: true,
    logging: false,
    async onclone(page, copy) {
      endAnimations(page);
      // The copy isn't in full screen.
      if (document.fullscreenElement) keepSize(copy, target);
      for (let box: HTMLElement | null = copy; box; box = box.parentElement) unscale(box);
      copy.querySelectorAll<HTMLElement>('.ol-overlay-container').forEach(pin);
      await Promise.all([...copy.querySelectorAll<HTMLElement>('*')].map(enlarge));
    },
  });
}

/** In the copy of the page, what has come with an animation would come anew. */
function endAnimations(page: Document) {
  for (const animation of page.getAnimations()) {
    if (animation.playState !== 'running') continue;
    const isEndless = animation.effect?.getComputedTiming().endTime === Number.POSITIVE_INFINITY;
    if (isEndless) animation.cancel();
    else animation.finish();
  }
}

/** Makes the copy of an element as large as the element is. */
function keepSize(copy: HTMLElement, { offsetWidth, offsetHeight }: HTMLElement) {
  const [width, height] = [`${offsetWidth}px`, `${offsetHeight}px`];
  const limits = { minWidth: width, maxWidth: width, minHeight: height, maxHeight: height };
  Object.assign(copy.style, { boxSizing: 'border-box', ...limits });
}

/** A page may show the map smaller than it is, as sheets on a phone; what lies over it would be drawn elsewhere. */
function unscale(box: HTMLElement) {
  Object.assign(box.style, { transform: 'none', scale: 'none', zoom: '1', transition: 'none' });
}

/** What is half transparent is drawn beside its place when the overlay that holds it is transformed. */
function pin(overlay: HTMLElement) {
  const place = overlay.getBoundingClientRect();
  const room = overlay.parentElement!.getBoundingClientRect();
  Object.assign(overlay.style, {
    transform: 'none',
    left: `${place.left - room.left}px`,
    top: `${place.top - room.top}px`,
    // Else a text at the right edge would break into lines.
    width: `${place.width}px`,
  });
}

/** Of a drawing without a size there would only be a corner; others would be stretched. */
async function enlarge(element: HTMLElement) {
  for (const address of picturesOf(element)) {
    const { width, height, objectFit, backgroundImage } = getComputedStyle(element);
    // A drawing that is as large as its place lies there as it does on the page.
    const place = isPicture(element) && objectFit === 'fill' ? { width, height } : undefined;
    const drawing = await sizedPicture(address, place);
    if (drawing === address) continue;
    // It stays as large as the page has made it.
    if (isPicture(element)) {
      Object.assign(element.style, { width, height });
      element.src = drawing;
      await element.decode().catch(() => {}); // Then it is missing on the map, too.
    } else {
      element.style.backgroundImage = backgroundImage.replace(address, () => drawing);
    }
  }
}

/**
 * What lies over the map says when it isn't drawn yet, as charts that still grow. A host's own sign that
 * the map is being saved would never end. While the view moves by itself, the engine draws nothing new.
 */
async function settled(map: EngineMap, target: HTMLElement) {
  const isBusy = () =>
    map.getView().getAnimating() || target.querySelector('.ol-overlay-container [aria-busy=true]');
  while (isBusy()) await new Promise(requestAnimationFrame);
}

const drawn = (map: EngineMap) =>
  new Promise(resolve => {
    map.once('rendercomplete', resolve);
    map.render();
  });

export async function savePicture(canvas: HTMLCanvasElement, name: string, type: string) {
  const png = await new Promise<Blob | null>(resolve => canvas.toBlob(resolve, 'image/png'));
  if (!png) throw new Error('The map is too large for a picture');
  const link = document.createElement('a');
  // The bytes stay those of a PNG: only the name that the host wants for them differs.
  link.href = URL.createObjectURL(new Blob([png], { type: `image/${type}` }));
  const file = name || Guid.newGuid();
  const hasEnding = file.toLowerCase().endsWith(`.${type.toLowerCase()}`);
  link.download = hasEnding ? file : `${file}.${type}`;
  link.click();
  // The download has begun by then.
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
}

/** In millimetres; the format knows no longer ones. */
const LONGEST_PAGE = 5080;

/** One page as large as the map, a millimetre for each pixel; on fine screens the picture has several there. */
export async function savePage(canvas: HTMLCanvasElement, name: string) {
  const { jsPDF } = await import('jspdf');
  const size = [canvas.style.width, canvas.style.height].map(Number.parseFloat);
  const scale = Math.min(1, LONGEST_PAGE / Math.max(...size));
  const [width, height] = size.map(length => length * scale) as [number, number];
  const orientation = width < height ? 'portrait' : 'landscape';
  const page = new jsPDF({ orientation, unit: 'mm', format: [width, height] });
  page.addImage(canvas, 'PNG', 0, 0, width, height, undefined, 'FAST');
  page.save(`${name}.pdf`);
}
