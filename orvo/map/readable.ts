import { buffer } from 'ol/extent';
import VectorLayer from 'ol/layer/Vector';
import type EngineMap from 'ol/Map';
import Icon from 'ol/style/Icon';
import { loadPicture, pictureData } from '../symbols/library/load-files';

/** Whether scripts may read what an element shows. Pictures from elsewhere forbid it. */
export function isReadable(target: HTMLElement): boolean {
  try {
    for (const canvas of target.querySelectorAll('canvas')) {
      canvas.getContext('2d')?.getImageData(0, 0, 1, 1);
    }
    return true;
  } catch {
    return false;
  }
}

/** Whether a page element shows a picture that a browser doesn't hand over to scripts. */
export async function showsClosedPicture(target: HTMLElement): Promise<boolean> {
  const pictures = [...target.querySelectorAll('*')].flatMap(element => {
    if (element instanceof HTMLImageElement) return element.src;
    const { backgroundImage } = getComputedStyle(element);
    return [...backgroundImage.matchAll(/url\("(.+?)"\)/g)].map(([, address]) => address);
  });
  const closed = [...new Set(pictures)].map(async address => {
    const isOpen = await succeeds(loadPicture(address));
    // What is missing doesn't show either.
    return !isOpen && succeeds(Object.assign(new Image(), { src: address }).decode());
  });
  return (await Promise.all(closed)).includes(true);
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
