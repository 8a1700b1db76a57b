import { buffer } from 'ol/extent';
import VectorLayer from 'ol/layer/Vector';
import type EngineMap from 'ol/Map';
import Icon from 'ol/style/Icon';
import { loadPicture, pictureData } from '../symbols/library/load-files';

/** Whether scripts may read what an element shows. Pictures from elsewhere forbid it. */
export function isReadable(target: HTMLElement): boolean {
  try {
    for (const canvas of target.querySelectorAll('canvas')) {
      if (isSeen(canvas, target)) canvas.getContext('2d')?.getImageData(0, 0, 1, 1);
    }
    return true;
  } catch {
    return false;
  }
}

/** Whether a page element shows a picture that a browser doesn't hand over to scripts. */
export async function showsClosedPicture(target: HTMLElement): Promise<boolean> {
  const seen = [...target.querySelectorAll('*')].filter(element => isSeen(element, target));
  const pictures = seen.flatMap(picturesOf);
  const closed = [...new Set(pictures)].map(async address => {
    const isOpen = await succeeds(loadPicture(address));
    // What is missing doesn't show either.
    return !isOpen && succeeds(Object.assign(new Image(), { src: address }).decode());
  });
  return (await Promise.all(closed)).includes(true);
}

/** By its name: the element may be that of another document. */
export const isPicture = (element: Element): element is HTMLImageElement =>
  element.localName === 'img';

/** The addresses of what an element shows, itself or as its background. */
export function picturesOf(element: Element): string[] {
  if (isPicture(element)) return element.src ? [element.src] : [];
  const { backgroundImage } = getComputedStyle(element);
  return [...backgroundImage.matchAll(/url\("(.+?)"\)/g)].map(([, address]) => address!);
}

/** Whether an element is displayed, and lies over the map with a part at least. */
function isSeen(element: Element, target: HTMLElement): boolean {
  const own = element.getBoundingClientRect();
  const map = target.getBoundingClientRect();
  return (
    Math.max(own.left, map.left) < Math.min(own.right, map.right) &&
    Math.max(own.top, map.top) < Math.min(own.bottom, map.bottom) &&
    getComputedStyle(element).visibility === 'visible'
  );
}

const succeeds = (attempt: Promise<unknown>) =>
  attempt.then(
    () => true,
    () => false,
  );

/**
 * Asks for the pictures of the markers in sight again, now with leave to read them. Those whose servers
 * give none stay as they are.
 */
export async function askForMarkers(map: EngineMap) {
  const layers = map.getAllLayers().filter(layer => layer instanceof VectorLayer);
  const pictures = new Map<string | undefined, ReturnType<typeof pictureData>>();
  const asked = layers.flatMap(layer =>
    iconsOf(layer, map).map(async icon => {
      const address = icon.getSrc();
      const picture = pictures.get(address) ?? pictureData(address);
      pictures.set(address, picture);
      icon.setSrc((await picture).source);
    }),
  );
  await Promise.allSettled(asked);
  // A canvas that once held a picture from elsewhere stays closed: the engine makes others.
  for (const layer of map.getAllLayers()) layer.clearRenderer();
}

function iconsOf(layer: VectorLayer, map: EngineMap): Icon[] {
  const view = map.getView();
  const resolution = view.getResolution()!;
  // Of markers beyond the edge a part may show.
  const extent = buffer(view.calculateExtent(), layer.getRenderBuffer()! * resolution);
  const features = layer.getSource()?.getFeaturesInExtent(extent) ?? [];
  const images = features.flatMap(feature => {
    const style = feature.getStyleFunction() ?? layer.getStyleFunction();
    const drawn = style?.(feature, resolution) ?? [];
    return [drawn].flat().map(each => each.getImage());
  });
  return [...new Set(images)].filter(image => image instanceof Icon);
}
