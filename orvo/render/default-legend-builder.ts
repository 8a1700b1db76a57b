/*
 * Builds the legend of the plot layer: the first element of each kind becomes an item with a small
 * picture, while other layers go down the chain of builders. A picture is made in one of three
 * ways: from a picture or text sign among the point members, from a marker painted on a canvas, or
 * as an SVG drawing of all members. Drawings use the pixels of the map's present view, so map must
 * be set before they are made. The box and the paths get their pixels from the same method, which
 * is what keeps them in line.
 */
import type { Position } from 'geojson';
import { createCanvasContext2D } from 'ol/dom';
import type { StyleLike } from 'ol/style/Style';
import { byClass, of } from '../core/by-class';
import { optional, record } from '../core/record';
import type { Element as MapElement } from '../elements/element';
import type { ElementBase } from '../elements/element-base';
import { elementsOn } from '../elements/elements-on';
import { isPlain, isPlot, withMembers } from '../elements/kinds';
import { toGeoJson } from '../formats/write-geojson';
import { Envelope } from '../geometry/envelope';
import type { Geometry } from '../geometry/geometry';
import type { GeometryBag } from '../geometry/geometry-bag';
import { GeometryType } from '../geometry/geometry-type';
import type { Ring } from '../geometry/lines/ring';
import { stylesOf, unlessOdd } from '../layers/drawing/drawn-feature';
import type { ElementLayer } from '../layers/element-layer';
import type { ILayer } from '../layers/layer';
import type { Color } from '../symbols/color';
import { PictureMarkerSymbol, TextSymbol, VectorMarkerSymbol } from '../symbols/markers';
import { pictureAddress } from '../symbols/picture-address';
import { SymbolConvertor } from '../symbols/styles/symbol-convertor';
import type { BaseSymbol } from '../symbols/symbol';
import { Legend, LegendItem } from './legend';
import { LegendBuilder } from './legend-builder';

/** The map or the page layout. */
interface Surface {
  findLayer(key: string): ILayer | undefined;
  /** Nothing before the first frame. */
  getPixelFromCoordinate(coordinate: Position): Position | null;
  getCenter(): Position | undefined;
  /**
   * Map units to a pixel; pixelOf counts with 1 when there is none.
   */
  getResolution(): number | undefined;
}

/** Of a picture, in pixels. */
const SIZE = 30;

/**
 * The type admits undefined so that elements without a geometry can be looked up too; they are
 * never found.
 */
const pointTypes: (number | undefined)[] = [GeometryType.Point, GeometryType.MultiPoint];

/** Makes the legend of the layer with the plot symbols: a small picture for each kind. */
export class DefaultLegendBuilder extends record(LegendBuilder, {
  map: optional<Surface>(),
}) {
  override build(layerName: string): Legend | undefined {
    const layer = this.map?.findLayer(layerName);
    // Ends here before the chain is asked, so a next builder never hears of this layer.
    if (layerName === 'modelLayer') return undefined;
    // The next builder gets the layer in place of its name, or undefined when the map has none of
    // that name.
    if (layerName !== 'plotLayer') return super.build(layer);
    return layer && this.getPlotLegend(layer as ElementLayer);
  }

  getPlotLegend(layer: ElementLayer): Legend {
    const legend = new Legend({ id: '', layerId: '', name: `${layer.getLayerName()}图例` });
    const kinds = new Set<string | undefined>();
    for (const element of elementsOn(layer)) {
      // The first element settles its kind even if it yields no picture; later ones aren't tried.
      // Elements without a kind share one item, as undefined is a member of the set like others.
      if (kinds.has(element.kind)) continue;
      kinds.add(element.kind);
      legend.add(new LegendItem({ content: element.kind, svg: this.convert(element) }));
    }
    return legend;
  }

  /** The picture of an element, in a box of its own. Groups have none. */
  convert(element: ElementBase): HTMLElement | undefined {
    const picture = unlessOdd(() => this.pictureOf(element));
    if (!picture) return undefined;
    const box = document.createElement('div');
    box.append(picture);
    return box;
  }

  private pictureOf(element: ElementBase) {
    if (!isPlain(element) && !isPlot(element)) return undefined;
    // Only plain elements may stay, since their number is compared with that of the markers below.
    const members = withMembers(element).filter(isPlain);
    // A point without a symbol isn't counted as a marker, so its element falls to the drawing of
    // lines below.
    const markers = members.flatMap(({ geometry, symbol }) =>
      pointTypes.includes(geometry?.getGeometryType()) && symbol ? symbol : [],
    );
    // A sign says more than the lines around it.
    for (const marker of markers) {
      const sign = signOf(marker, this);
      if (sign) return sign;
    }
    // The numbers agree only when each member is a point with a symbol, and then the first marker
    // stands for all. Two points beside a line make 2 against 3, so everything is drawn as paths.
    return markers.length === members.length ? createMarker(markers[0]) : this.draw(members);
  }

  private draw(members: MapElement[]) {
    // Widened by the callback below as a side effect, while that makes the paths.
    let whole = new Envelope();
    const paths = members.flatMap(({ geometry, symbol }) => {
      const extent = geometry?.envelope();
      if (!geometry || !extent) return [];
      whole = whole.union(extent);
      return this.createPath(geometry, symbol);
    });
    // Nothing has a place on the map.
    if (!(whole.minx <= whole.maxx)) return undefined;
    // Has to come after the paths, because only then does the box take in each member.
    const svg = this.createSvg(whole);
    svg.append(...paths);
    return svg;
  }

  /** An empty picture that shows a part of the map. */
  createSvg({ minx, miny, maxx, maxy }: Envelope): SVGElement {
    // The lower left and upper right corners of the map's extent. Pixels count downwards, so
    // bottom is the larger number of the two heights.
    const [left = 0, bottom = 0] = this.pixelOf([minx, miny]);
    const [right = 0, top = 0] = this.pixelOf([maxx, maxy]);
    // Whole pixels, except below one: 12.7 becomes 12, but 0.4 stays 0.4 instead of turning into
    // 0. The height comes out negative before Math.abs.
    const sizes = [right - left, top - bottom].map(size => Math.abs(Math.trunc(size) || size));
    // A box without a width or a height, as that of a level line, would show nothing.
    const least = Math.max(...sizes) / SIZE || 1;
    const [width, height] = sizes.map(size => Math.max(size, least));
    // Starts at the upper left corner, counted from the bottom, so a box that was made higher
    // grows upwards.
    const viewBox = `${left} ${bottom - height!} ${width} ${height}`;
    // Lines along the edge are as wide as others.
    return svgElement('svg', { viewBox, ...pictureSize('px'), overflow: 'visible' });
  }

  /**
   * All lines of the geometry go into one path, each as a part that starts with M: two places at
   * pixels 0 100 and 9 91 give "M0 100 L9 91".
   */
  createPath(geometry: Geometry, symbol?: BaseSymbol | null): SVGElement {
    const lines = linesOf(geometry).map(
      line => `M${line.map(place => this.pixelOf(place).join(' ')).join(' L')}`,
    );
    return svgElement('path', {
      d: lines.join(' '),
      ...colorsOf((symbol ?? {}) as Colors),
      // However large the shape is on the map.
      'vector-effect': 'non-scaling-stroke',
    });
  }

  createImg({ source }: PictureMarkerSymbol | VectorMarkerSymbol, type?: string): HTMLElement {
    return createPicture(pictureAddress(source, type));
  }

  /**
   * The same word for each text symbol, whatever the symbol itself says.
   */
  createText(): SVGElement {
    const svg = svgElement('svg', pictureSize('px'));
    // In SVG, y is the baseline of the letters, here half way down the picture.
    const text = svgElement('text', { x: '0', y: '15' });
    text.textContent = 'Text';
    svg.append(text);
    return svg;
  }

  private pixelOf([x = 0, y = 0]: Position): Position {
    const map = this.map!;
    const pixel = map.getPixelFromCoordinate([x, y]);
    if (pixel) return pixel;
    // Before the first frame, pixels are counted from the centre of the view. With the centre at
    // 100 100 and a resolution of 2, the place 120 90 gives 10 5. The shift against real pixels
    // does no harm, as the box is shifted alike.
    const [centerX = 0, centerY = 0] = map.getCenter() ?? [];
    return [x - centerX, centerY - y].map(distance => distance / (map.getResolution() ?? 1));
  }
}

/**
 * The calls go through the builder, so a subclass that overrides createImg or createText changes
 * these signs too.
 */
const signOf = /* @__PURE__ */ byClass<[DefaultLegendBuilder], Element>(
  of(PictureMarkerSymbol, (symbol, builder) => builder.createImg(symbol)),
  of(VectorMarkerSymbol, (symbol, builder) => builder.createImg(symbol, 'svg+xml')),
  of(TextSymbol, (_, builder) => builder.createText()),
);

/** Other markers as the map shows them. Those that are larger than the picture are made to fit. */
function createMarker(symbol?: BaseSymbol) {
  // Of several styles only the first is shown.
  const [style] = stylesOf(new SymbolConvertor().toSymbol(symbol) as StyleLike);
  const image = style?.getImage()?.getImage(devicePixelRatio) as HTMLCanvasElement | undefined;
  if (!image) return undefined;
  const { width, height } = image;
  // With a pixel ratio of 2, a marker of 20 sits in a canvas of 60, 20 from each edge. One of 90
  // gets a canvas of 90, which the page then shows at 30.
  const size = Math.max(SIZE * devicePixelRatio, width, height);
  const surface = createCanvasContext2D(size, size) as CanvasRenderingContext2D;
  surface.drawImage(image, (size - width) / 2, (size - height) / 2);
  return createPicture(surface.canvas.toDataURL());
}

function createPicture(src = ''): HTMLElement {
  const picture = document.createElement('img');
  const attributes = { ...pictureSize(), src, draggable: 'false' };
  for (const [name, value] of Object.entries(attributes)) picture.setAttribute(name, value);
  return picture;
}

/**
 * The attributes of an img take bare numbers; the SVG pictures ask for px.
 */
const pictureSize = (unit = '') => ({ width: `${SIZE}${unit}`, height: `${SIZE}${unit}` });

function svgElement(name: string, attributes: Record<string, string | undefined>): SVGElement {
  // Without the SVG namespace the browser would make an unknown HTML element and draw nothing.
  const element = document.createElementNS('http://www.w3.org/2000/svg', name);
  for (const [key, value] of Object.entries(attributes)) {
    // A missing colour must leave its attribute out, as setAttribute would write the word
    // "undefined".
    if (value !== undefined) element.setAttribute(key, value);
  }
  return element;
}

/**
 * The fields that colours are read from, whatever the symbol's class; createPath casts to it
 * without a check.
 */
interface Colors {
  color?: Color;
  fillColor?: Color;
  borderColor?: Color;
  fillSymbol?: Colors | null;
  lineSymbols?: Colors[];
}

/** Lines have one colour, areas two. Of lines over one another, the uppermost shows. */
function colorsOf(symbol: Colors): Record<string, string | undefined> {
  // A fill inside the symbol goes before its lines, and the symbol's own colours come last.
  const { color, fillColor, borderColor } =
    symbol.fillSymbol ?? symbol.lineSymbols?.at(-1) ?? symbol;
  // Having a color is what marks a line, so it is tested before the two colours of areas.
  if (color) return { stroke: color.toHexExcludeAlpha(), fill: 'none', style: 'stroke-width:3px;' };
  return {
    fill: fillColor?.toHexExcludeAlpha() ?? 'none',
    stroke: borderColor?.toHexExcludeAlpha(),
  };
}

/** The lines of a geometry of whatever kind. */
function linesOf(geometry: Geometry): Position[][] {
  switch (geometry.getGeometryType()) {
    case GeometryType.GeometryBag:
      // Runs through the members again, so bags within bags are taken apart too.
      return (geometry as GeometryBag).geometries.flatMap(linesOf);
    case GeometryType.Ring:
      return [geometry.getPointsArray((geometry as Ring).points)];
  }
  const shape = toGeoJson(geometry);
  return shape ? linesIn(shape.coordinates) : [];
}

type Coordinates = Position | Position[] | Position[][] | Position[][][];

/**
 * Tells the kind by the depth of nesting. A lone position becomes a line of one place, and a list
 * of positions is one line. Anything deeper is taken apart: a polygon with one hole gives two
 * lines.
 */
function linesIn(coordinates: Coordinates): Position[][] {
  const [first] = coordinates;
  if (!Array.isArray(first)) return [[coordinates as Position]];
  if (!Array.isArray(first[0])) return [coordinates as Position[]];
  return (coordinates as Position[][]).flatMap(linesIn);
}
