import { Feature } from '../features/feature';
import { geometryOf, valueUnder } from '../features/row';
import type { MultiPolygon } from '../geometry/areas/multi-polygon';
import type { Polygon } from '../geometry/areas/polygon';
import type { Envelope } from '../geometry/envelope';
import type { Geometry } from '../geometry/geometry';
import { GeometryType } from '../geometry/geometry-type';
import { Point } from '../geometry/point';
import type { FeatureLayer } from '../layers/feature-layer';
import type { ILayer } from '../layers/layer';
import { LayerType } from '../layers/layer-type';
import type { BaseSymbol } from '../symbols/symbol';
import { FeatureRenderer, type RenderedFeature } from './feature-renderer';
import { Legend } from './legend';
import { itemWithPicture } from './legend-items';

interface Place {
  x: number;
  y: number;
}

interface Segment {
  StartPoint: Place;
  EndPoint: Place;
}

interface DotMap {
  findLayer(name: string): ILayer | undefined;
  addLayer(layer: ILayer): void;
  removeLayer(layer: ILayer): void;
}

interface LayerMaker {
  createLayer(description: object): unknown;
}

const LAYER = 'dotdensity';
/** So many misses in a row say that an area has no room for a dot. */
const MOST_MISSES = 10_000;

export interface DotDensityOptions {
  fieldName?: string;
  /** How much one dot stands for. */
  dotValue?: number;
  symbol?: BaseSymbol;
  map?: DotMap;
  layerCreator?: LayerMaker;
}

/**
 * Scatters dots inside each area, as many as its value is worth, on a layer that all such renderers of a
 * map share.
 */
export class DotDensityRenderer extends FeatureRenderer {
  fieldName?: string;
  dotValue?: number;
  symbol?: BaseSymbol;
  map?: DotMap;
  layerCreator?: LayerMaker;
  featureLayer?: FeatureLayer;
  /** By the feature that they stand for. */
  private readonly dots = new WeakMap<object, Feature[]>();

  constructor(options: DotDensityOptions = {}) {
    super(options);
    const { fieldName, dotValue, symbol, map, layerCreator } = options;
    Object.assign(this, { fieldName, dotValue, symbol, map, layerCreator });
    this.takeLayer();
  }

  private takeLayer() {
    const { map, layerCreator, symbol } = this;
    if (map) this.featureLayer = DotDensityRenderer.createLayer(map, layerCreator, symbol);
  }

  static createLayer(map: DotMap, layerCreator?: LayerMaker, symbol?: BaseSymbol) {
    const known = map.findLayer(LAYER) as FeatureLayer | undefined;
    if (known || !layerCreator) return known;
    const layer = layerCreator.createLayer({
      id: LAYER,
      name: LAYER,
      layerType: LayerType.FeatureLayer,
      opacity: 1,
      visible: true,
      symbol,
    }) as FeatureLayer;
    map.addLayer(layer);
    return layer;
  }

  override canRender() {
    return false;
  }

  override render(feature: RenderedFeature) {
    const value = Number(valueUnder(feature, this.fieldName ?? ''));
    const { dotValue } = this;
    if (!dotValue || !(value >= dotValue)) return undefined;
    // The last one left the map when the dots were taken off.
    this.takeLayer();
    const count = Math.floor(value / dotValue);
    const dots = polygonsOf(geometryOf(feature)).flatMap(polygon =>
      DotDensityRenderer.calRandomPoints(polygon, count).map(({ x, y }) => {
        const geometry = new Point({ x, y, spatialReference: polygon.spatialReference });
        return new Feature({ geometry });
      }),
    );
    for (const dot of dots) this.featureLayer?.add(dot);
    this.dots.set(feature, dots);
    return undefined;
  }

  forget(feature: object) {
    for (const dot of this.dots.get(feature) ?? []) this.featureLayer?.remove(dot);
    this.dots.delete(feature);
  }

  override unRender() {
    if (this.featureLayer) this.map?.removeLayer(this.featureLayer);
  }

  override show(visible: boolean) {
    this.featureLayer?.setVisible(visible);
  }

  override createLegend(width?: number, height?: number) {
    const legend = new Legend();
    legend.add(itemWithPicture(this.legendText, this.symbol, width, height));
    return legend;
  }

  protected get legendText() {
    return `点值:${this.dotValue}`;
  }

  /** Places inside an area; fewer than asked for when it has next to no room. */
  static calRandomPoints(polygon: Polygon | undefined, count: number): Place[] {
    const places: Place[] = [];
    if (!polygon) return places;
    const { minx, miny, maxx, maxy } = polygon.envelope() as Envelope;
    let misses = 0;
    while (places.length < count && misses < MOST_MISSES) {
      const x = minx + Math.random() * (maxx - minx);
      const y = miny + Math.random() * (maxy - miny);
      if (DotDensityRenderer.isInPolygon(polygon, { x, y })) {
        places.push({ x, y });
        misses = 0;
      } else {
        misses++;
      }
    }
    return places;
  }

  /** Whether a ray to the left crosses the rings, holes included, an odd number of times. */
  static isInPolygon(polygon: Polygon, point: Place): boolean {
    const { minx } = polygon.envelope() as Envelope;
    const ray = { StartPoint: point, EndPoint: { x: minx - 100_000, y: point.y } };
    let inside = false;
    for (let place = 0; place < polygon.getGeometryCount(); place++) {
      const points = polygon.getGeometry(place)?.points;
      if (!points) return false;
      for (let next = 1; next < points.length; next++) {
        const edge = { StartPoint: points[next - 1]!, EndPoint: points[next]! };
        const crosses =
          DotDensityRenderer.isSegmentCrossing(edge, ray) &&
          DotDensityRenderer.isSegmentCrossing(ray, edge);
        if (crosses) inside = !inside;
      }
    }
    return inside;
  }

  /** Whether the ends of `b` don't both lie on one side of `a`. */
  static isSegmentCrossing(a: Segment, b: Segment): boolean {
    const start = DotDensityRenderer.calPointLoaction(b.StartPoint, a);
    return start * DotDensityRenderer.calPointLoaction(b.EndPoint, a) <= 0;
  }

  /** On which side of a segment a point lies, by its sign; 0 on the line. */
  static calPointLoaction({ x, y }: Place, { StartPoint, EndPoint }: Segment): number {
    return (StartPoint.x - x) * (EndPoint.y - y) - (EndPoint.x - x) * (StartPoint.y - y);
  }
}

function polygonsOf(geometry?: Geometry | null): Polygon[] {
  const type = geometry?.getGeometryType();
  if (type === GeometryType.Polygon) return [geometry as Polygon];
  if (type !== GeometryType.MultiPolygon) return [];
  const parts = geometry as MultiPolygon;
  return Array.from({ length: parts.getGeometryCount() }, (_, place) => parts.getGeometry(place)!);
}
