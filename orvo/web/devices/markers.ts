import { Element } from '../../elements/element';
import { Path } from '../../geometry/lines/path';
import { Polyline } from '../../geometry/lines/polyline';
import { Point } from '../../geometry/point';
import type { ElementLayer } from '../../layers/element-layer';
import type { BaseSymbol } from '../../symbols/symbol';

/**
 * Whoever draws devices asks the page's global `map` for its system. Hosts set it themselves, unless
 * they use the sample provider.
 */
export const page = globalThis as { map?: { spatialReference?: number } };

export type Place = { x?: number; y?: number };
export type Layer = Pick<ElementLayer, 'add' | 'update' | 'remove'>;

export const marker = ({ x, y }: Place, symbol?: BaseSymbol) =>
  new Element({ geometry: new Point({ x, y }), symbol });

/** A line through the places; its path says in which system they lie. */
export function track(places: Place[], symbol?: BaseSymbol, spatialReference?: number) {
  const path = new Path({ spatialReference });
  for (const { x, y } of places) path.addPoint(new Point({ x, y, spatialReference }));
  const geometry = new Polyline();
  geometry.addGeometry(path);
  return new Element({ geometry, symbol });
}

export function moveMarker(marker: Element, { x, y }: Place, layer: Layer) {
  Object.assign(marker.geometry!, { x, y });
  layer.update(marker, false);
}
