import type { Coordinates } from '../geometry/coordinates';
import type { SdkMap } from '../map/map';

type Pixel = number[];

type Drawing = { finishCoordinate?: Pixel };

/** In pixels, less what is lost when places of the map become pixels. */
const SAME_PLACE = 12 - 1e-6;

/**
 * Whether a click is the one that ends a drawing: it lies on the click before. The first click of a
 * drawing doesn't count; a drawing that ends otherwise forgets `finishCoordinate`.
 */
export function atFinish(tool: Drawing, pixel: Pixel): boolean {
  const [x = 0, y = 0] = pixel;
  const [lastX = Number.NaN, lastY = Number.NaN] = tool.finishCoordinate ?? [];
  const finished = Math.hypot(x - lastX, y - lastY) < SAME_PLACE;
  tool.finishCoordinate = finished ? undefined : pixel;
  return finished;
}

/** The map may have moved since the last click, and its vertex with it. */
export function followVertex(tool: Drawing & { map: SdkMap }, vertex: Coordinates) {
  if (!tool.finishCoordinate) return;
  const { x, y } = vertex;
  // A host's own kind of map may not know.
  tool.finishCoordinate = tool.map.getPixelFromCoordinate?.([x, y]) ?? tool.finishCoordinate;
}
