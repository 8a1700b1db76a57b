import type { Position } from 'geojson';
import { byClass, of } from '../core/by-class';
import { optional, record } from '../core/record';
import type { Element as MapElement } from '../elements/element';
import type { ElementBase } from '../elements/element-base';
import { isPlain, isPlot } from '../elements/kinds';
import { toGeoJson } from '../formats/write-geojson';
import { Envelope } from '../geometry/envelope';
import type { Geometry } from '../geometry/geometry';
import { GeometryType } from '../geometry/geometry-type';
import type { ElementLayer } from '../layers/element-layer';
import type { ILayer } from '../layers/layer';
import type { Color } from '../symbols/color';
import { PictureMarkerSymbol, TextSymbol } from '../symbols/markers';
import { pictureAddress } from '../symbols/picture-address';
import type { BaseSymbol } from '../symbols/symbol';
import { Legend, LegendItem } from './legend';
import { LegendBuilder } from './legend-builder';

/** The map or the page layout. */
interface Surface {
  findLayer(key: string): ILayer | undefined;
  getPixelFromCoordinate(coordinate: Position): Position;
}

/** Makes the legend of the layer with the plot symbols: a small picture for each kind. */
export class DefaultLegendBuilder extends record(LegendBuilder, {
  map: optional<Surface>(),
}) {
  override build(layerName: string): Legend | undefined {
    const layer = this.map?.findLayer(layerName);
    if (layerName === 'modelLayer') return undefined;
    if (layerName !== 'plotLayer') return super.build(layer);
    return layer && this.getPlotLegend(layer as ElementLayer);
  }

  getPlotLegend(layer: ElementLayer): Legend {
    const legend = new Legend({ id: '', layerId: '', name: `${layer.getLayerName()}图例` });
    const kinds = new Set<string | undefined>();
    for (let index = 0; index < layer.getCount(); index++) {
      const element = layer.get(index) as ElementBase;
      if (kinds.has(element.kind)) continue;
      kinds.add(element.kind);
      legend.add(new LegendItem({ content: element.kind, svg: this.convert(element) }));
    }
    return legend;
  }

  /** The picture of an element, in a box of its own. Groups have none. */
  convert(element: ElementBase): HTMLElement | undefined {
    const picture = this.pictureOf(element);
    if (!picture) return undefined;
    const box = document.createElement('div');
    box.append(picture);
    return box;
  }

  private pictureOf(element: ElementBase) {
    if (isPlain(element)) return this.draw([element]);
    if (!isPlot(element)) return undefined;
    const members = element.elements as MapElement[];
    for (const { geometry, symbol } of members) {
      const isPoint = geometry?.getGeometryType() === GeometryType.Point;
      // A sign says more than the lines around it.
      const sign = isPoint && symbol && signOf(symbol, this);
      if (sign) return sign;
    }
    return this.draw(members);
  }

  private draw(members: MapElement[]) {
    let whole = new Envelope();
    const paths = members.flatMap(({ geometry, symbol }) => {
      const extent = geometry?.envelope();
      if (!geometry || !extent) return [];
      whole = whole.union(extent);
      return this.createPath(geometry, symbol);
    });
    const svg = this.createSvg(whole);
    svg.append(...paths);
    return svg;
  }

  /** An empty picture that shows a part of the map. */
  createSvg({ minx, miny, maxx, maxy }: Envelope): SVGElement {
    const [left = 0, bottom = 0] = this.pixelOf([minx, miny]);
    const [right = 0, top = 0] = this.pixelOf([maxx, maxy]);
    const [width, height] = [right - left, top - bottom].map(size => Math.abs(Math.trunc(size)));
    const viewBox = `${left} ${bottom - height!} ${width} ${height}`;
    return svgElement('svg', { viewBox, width: '30px', height: '30px' });
  }

  createPath(geometry: Geometry, symbol?: BaseSymbol | null): SVGElement {
    const lines = linesOf(geometry).map(
      line => `M${line.map(place => this.pixelOf(place).join(' ')).join(' L')}`,
    );
    return svgElement('path', { d: lines.join(' '), ...colorsOf((symbol ?? {}) as Colors) });
  }

  createImg({ source }: PictureMarkerSymbol): HTMLElement {
    const picture = document.createElement('img');
    const attributes = {
      width: '30',
      height: '30',
      src: pictureAddress(source),
      draggable: 'false',
    };
    for (const [name, value] of Object.entries(attributes)) picture.setAttribute(name, value);
    return picture;
  }

  createText(): SVGElement {
    const svg = svgElement('svg', { width: '30px', height: '30px' });
    const text = svgElement('text', { x: '0', y: '15' });
    text.textContent = 'Text';
    svg.append(text);
    return svg;
  }

  private pixelOf([x, y]: Position): Position {
    return this.map!.getPixelFromCoordinate([x!, y!]);
  }
}

const signOf = /* @__PURE__ */ byClass<[DefaultLegendBuilder], Element>(
  of(PictureMarkerSymbol, (symbol, builder) => builder.createImg(symbol)),
  of(TextSymbol, (_, builder) => builder.createText()),
);

function svgElement(name: string, attributes: Record<string, string | undefined>): SVGElement {
  const element = document.createElementNS('http://www.w3.org/2000/svg', name);
  for (const [key, value] of Object.entries(attributes)) {
    if (value !== undefined) element.setAttribute(key, value);
  }
  return element;
}

interface Colors {
  color?: Color;
  fillColor?: Color;
  borderColor?: Color;
}

/** Lines have one colour, areas two. */
function colorsOf({ color, fillColor, borderColor }: Colors): Record<string, string | undefined> {
  if (color) return { stroke: color.toHexExcludeAlpha(), fill: 'none', style: 'stroke-width:3px;' };
  return {
    fill: fillColor?.toHexExcludeAlpha() ?? 'none',
    stroke: borderColor?.toHexExcludeAlpha(),
  };
}

/** The lines of a geometry of whatever kind. */
function linesOf(geometry: Geometry): Position[][] {
  const shape = toGeoJson(geometry);
  return shape ? linesIn(shape.coordinates) : [];
}

type Coordinates = Position | Position[] | Position[][] | Position[][][];

function linesIn(coordinates: Coordinates): Position[][] {
  const [first] = coordinates;
  if (!Array.isArray(first)) return [[coordinates as Position]];
  if (!Array.isArray(first[0])) return [coordinates as Position[]];
  return (coordinates as Position[][]).flatMap(linesIn);
}
