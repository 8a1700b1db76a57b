type Pixel = number[];

/** In pixels. */
const SAME_PLACE = 12;

/**
 * Whether a click is the one that ends a drawing: it lies on the click before. The first click of a
 * drawing doesn't count; a drawing that ends otherwise forgets `finishCoordinate`.
 */
export function atFinish(tool: { finishCoordinate?: Pixel }, pixel: Pixel): boolean {
  const [x = 0, y = 0] = pixel;
  const [lastX = Number.NaN, lastY = Number.NaN] = tool.finishCoordinate ?? [];
  const finished = Math.hypot(x - lastX, y - lastY) < SAME_PLACE;
  tool.finishCoordinate = finished ? undefined : pixel;
  return finished;
}
