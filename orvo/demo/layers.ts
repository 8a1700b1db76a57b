/*
 * Makes sample layers of many kinds, and the small symbol helpers that the rest of the demo draws
 * with. An entry of `layers` gets a centre and the map and returns a finished layer; the caller
 * names it and adds it to the map. Tiles, pictures and features come from the demo's service; the
 * addresses of features and vector tiles carry the place, so that it can answer with something
 * there. `plotSymbols` is exported because the printed sheet uses it too.
 */
import orvo from '..';
import type { ILayer } from '../layers/layer';

/**
 * Hides the global `Map` in this module: here the name means the SDK's map.
 */
type Map = InstanceType<typeof orvo.maps.Map>;

/** Makes a layer that shows something up to 35 units around a place. */
export type Create = (x: number, y: number, map: Map) => ILayer;

const service = '/orvo/service';

const { Color, Element, SimpleFillSymbol, SimpleMarkerSymbol, VectorMarkerSymbol } = orvo.sfs;
const { Envelope, Point } = orvo.geom;

export const fill = (color: string) =>
  new SimpleFillSymbol({ fillColor: Color.fromHex(color), borderColor: Color.fromHex('#446') });

export const dot = (color: string, size = 6) => {
  const fillColor = Color.fromHex(color);
  return new SimpleMarkerSymbol({ size, fillColor, borderColor: fillColor });
};

/** As icon sets have it: without a size of its own. */
const flame = `
  <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24">
    <path fill="#c33" d="M13 1c1 5 7 8 7 14a8 8 0 0 1-16 0c0-3 2-5 3-7 1 1 2 2 2 3 3-2 4-6 4-10z"/>
    <path fill="#fc6" d="M12 12c0 3 4 4 4 7a4 4 0 0 1-8 0c0-3 3-4 4-7z"/>
  </svg>`;

/**
 * A box by its centre: `box(0, 0, 60, 40)` reaches from -30 to 30 across and from -20 to 20
 * upwards.
 */
const box = (x: number, y: number, width: number, height: number) =>
  new Envelope({
    minx: x - width / 2,
    maxx: x + width / 2,
    miny: y - height / 2,
    maxy: y + height / 2,
  });

const dots = (x: number, y: number, color: string) =>
  [-20, 0, 20].map(
    dx => new Element({ geometry: new Point({ x: x + dx, y }), symbol: dot(color) }),
  );

export function plotSymbols(x: number, y: number) {
  const algorithm = new orvo.plot.SimpleArrowAlgorithm();
  const arrow = new orvo.ele.PlotElement({ algorithm, kind: 'Way in' });
  for (const [dx, dy] of [
    [-30, -20],
    [30, 20],
  ] as const) {
    arrow.plot.addControlPoint(new Point({ x: x + dx, y: y + dy }));
  }
  // The control points must be set first, since the shapes are computed from them. With no result
  // the arrow stays without elements.
  for (const geometry of algorithm.createGeometries(arrow.plot) ?? []) {
    arrow.add(new Element({ geometry, symbol: fill('#c36') }));
  }
  const layer = new orvo.lys.CanvasLayer();
  layer.add(arrow);
  return layer;
}

/** One of each kind. The last is drawn on top. */
export const layers: Record<string, Create> = {
  // Takes no place, since the tile grid fills the address; being the first entry, it lies below
  // the other layers.
  tiles() {
    return new orvo.lys.TileLayer({ tileType: 104, url: `${service}/tiles/{x}/{y}/{z}` });
  },

  picture(x, y) {
    const extent = box(x, y, 70, 70);
    return new orvo.lys.ImageLayer({ imageType: 702, url: `${service}/plan`, extent });
  },

  'vector tiles'(x, y) {
    // One tile is 70 units wide at resolution 1 and the grid starts at the upper left of the
    // place, so tile 0 0 covers exactly x ± 35 and y ± 35. The service gives content for that tile
    // only.
    const layer = new orvo.carto.VectorTileLayer({
      url: `${service}/park/${x}/${y}`,
      format: 'geojson',
      ...{ tileSize: 70, resolutions: [1], origin: [x - 35, y + 35] },
    });
    const symbol = fill('#6b6');
    // A renderer in its smallest form: every feature can be drawn and gets the same symbol.
    layer.render({ canRender: () => true, render: () => symbol, unRender() {}, show() {} });
    return layer;
  },

  group(x, y) {
    const below = new orvo.lys.VectorLayer({ symbol: fill('#fc6') });
    below.add(box(x, y, 60, 40));
    const above = new orvo.lys.VectorLayer({ symbol: fill('#c63') });
    above.add(box(x, y, 20, 20));
    return new orvo.lys.GroupLayer({ layers: [below, above] });
  },

  geometries(x, y) {
    const layer = new orvo.lys.VectorLayer({ symbol: fill('#69c') });
    layer.add(box(x, y, 60, 40));
    return layer;
  },

  features(x, y) {
    const layer = new orvo.lys.FeatureLayer({ symbol: dot('#c33') });
    layer.setSource(new orvo.carto.WFS({ url: `${service}/hydrants/${x}/${y}`, name: 'hydrants' }));
    return layer;
  },

  clusters(x, y) {
    const layer = new orvo.lys.ClusterLayer({ fillColor: [60, 90, 160], fillStrokeWidth: 4 });
    layer.addElements(dots(x, y, '#36a'));
    return layer;
  },

  'heat map'(x, y) {
    const layer = new orvo.lys.HeatMapLayer({ radius: 16, blur: 20 });
    for (const { geometry } of dots(x, y, '#000'))
      layer.add(new orvo.lys.Heat({ geometry, weight: 1 }));
    return layer;
  },

  /** Its elements can be picked: they then show their handles. */
  elements(x, y) {
    const layer = new orvo.lys.ElementLayer();
    const area = new Element({ geometry: box(x, y, 60, 40), symbol: fill('#fff') });
    const sign = new Element({
      geometry: new Point({ x: x + 10, y }),
      symbol: new VectorMarkerSymbol({
        source: `data:image/svg+xml,${encodeURIComponent(flame)}`,
        width: 20,
        height: 20,
      }),
    });
    layer.addElements([area, ...dots(x, y, '#393'), sign], true);
    let picked: object | undefined;
    layer.on('click', (...[, , , , element]: [number, number, number, number, object]) => {
      // The last pick must give up its handles before `picked` is overwritten, or there would be
      // no reference left to it. On the first click there is none yet, and the graphic has no
      // element.
      layer.unSelectEdit(new orvo.lys.Graphic({ element: picked }));
      picked = element;
      layer.selectEdit(new orvo.lys.Graphic({ element }));
    });
    return layer;
  },

  'plot symbols': plotSymbols,

  patterns(x, y, map) {
    const layer = new orvo.lys.PatternLayer({ map });
    layer.add({ id: 'title', x, y, toHtml: () => '<b>Site plan</b>' });
    return layer;
  },
};
