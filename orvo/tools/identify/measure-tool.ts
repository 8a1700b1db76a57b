/*
 * Measures a geometry once it has been drawn and shows the result in a tooltip. `onEndDraw` puts
 * the element on the layer, picks a measuring method by geometry type and then activates another
 * command for the layer. Points are shown directly, while lengths and areas come back through
 * callbacks, which first check that the element is still on the layer. Element and tooltip share
 * an id, and closing the tooltip removes the element. `onCreate` must run before a drawing ends,
 * since it sets the measuring service.
 */
import * as differences from '../../core/differences';
import type { Element } from '../../elements/element';
import type { Circle } from '../../geometry/areas/circle';
import type { Ellipse } from '../../geometry/areas/ellipse';
import { GeometryType } from '../../geometry/geometry-type';
import type { Point } from '../../geometry/point';
import { isGeographic } from '../../geometry/spatial-reference';
import type { ElementLayer } from '../../layers/element-layer';
import { Tooltip } from '../../map/widgets/records';
import { contentOf, type Description } from '../description';
import { DrawTool, type DrawToolOptions } from '../drawing/draw-tool';
import type { CommandContext } from '../host';
import { areaText, lengthText } from '../measure-texts';
import { takes } from '../takes';
import {
  type MeasuringService,
  measureArea,
  measureLine,
  measuringService,
  pointShown,
} from './host-services';
import type { Line } from './shapes';

/** How each kind of geometry is measured; others aren't. */
const measurements = {
  [GeometryType.Point]: 'measurePoint',
  [GeometryType.Polyline]: 'measurePolyline',
  [GeometryType.LineString]: 'measurePolyline',
  [GeometryType.Circle]: 'measureCircle',
  [GeometryType.Ellipse]: 'measureEllipse',
  [GeometryType.Polygon]: 'measurePolygon',
  [GeometryType.Envelope]: 'measurePolygon',
  [GeometryType.Square]: 'measurePolygon',
} as const;

/** Measures what is drawn. It stays on a layer until its tooltip is closed. */
export class MeasureTool extends takes(DrawTool, 'tooltipWare') {
  layer: ElementLayer;
  WTMSService!: MeasuringService;

  /** @param options `layer` keeps what was measured */
  constructor(options: DrawToolOptions & { layer?: ElementLayer } = {}) {
    // Stands after the spread, so it wins over a `canContinue` in the caller's options.
    super({ ...options, canContinue: false });
    this.layer = options.layer!;
  }

  /** Not available while the layer is hidden. */
  override isEnabled(): boolean {
    // True means unavailable here. A layer that is missing, or whose `visible` is undefined,
    // doesn't count as hidden.
    return this.layer?.visible === false;
  }

  override onCreate(context: CommandContext) {
    super.onCreate(context);
    this.WTMSService = measuringService(context);
  }

  override onEndDraw(element: Element) {
    // Must come before measuring: `keeps` looks for the element on the layer and would discard the
    // result if it weren't there yet.
    this.addElement(element);
    const kind = element.geometry!.getGeometryType() as keyof typeof measurements;
    // Undefined for a type outside the table; the element then stays on the layer without a
    // tooltip.
    const measurement = measurements[kind];
    if (measurement) this[measurement](element);
    this.activeCommand(differences.selectMeasureLayer, [this.layer.getLayerId()]);
  }

  addElement(element: Element) {
    this.layer.add(element);
  }

  measurePoint(element: Element) {
    const point = pointShown(element.geometry as Point, this.WTMSService);
    this.showPositon(element, point, '坐标测量');
  }

  measurePolyline(element: Element) {
    const line = element.geometry as Line;
    measureLine(line, this.WTMSService, length => {
      // The line's middle is worked out when the length arrives, and not at all if the element has
      // gone by then.
      if (this.keeps(element)) this.showLength(element, line.middlePoint(), length, '长度测量');
    });
  }

  measureCircle(element: Element) {
    this.measureAround((element.geometry as Circle).getCenter(), element);
  }

  measurePolygon(element: Element) {
    // Serves polygons, envelopes and squares. Without an envelope the anchor is undefined, but the
    // measuring goes on.
    this.measureAround(element.geometry!.envelope()?.center(), element);
  }

  measureEllipse(element: Element) {
    this.measureAround((element.geometry as Ellipse).getCenter(), element);
  }

  private measureAround(center: Point | undefined, element: Element) {
    measureArea(element.geometry!, this.WTMSService, (perimeter, area) => {
      // Without this check a late answer would put up a tooltip for an element that is no longer
      // on the layer.
      if (this.keeps(element)) this.showLengthArea(element, center, perimeter, area, '面积测量');
    });
  }

  /** The layer may have been emptied while the service was measuring. */
  private keeps(element: Element): boolean {
    return this.layer.contains(element.id);
  }

  /** Hosts know it by this spelling. */
  showPositon(element: Element, point: Point, title: string) {
    // Decides the labels by the reference of the point that is shown, which needn't be that of the
    // drawn geometry: longitude and latitude in degrees, X and Y otherwise.
    const isInDegrees = isGeographic(point.getSpatialReference());
    const lines: Description = [
      [isInDegrees ? '经度:' : 'X:', point.x.toFixed(differences.measuredDecimals)],
      [isInDegrees ? '纬度:' : 'Y:', point.y.toFixed(differences.measuredDecimals)],
    ];
    // The tooltip points at the geometry as drawn, though its numbers come from `point`.
    this.show(element, element.geometry as Point, lines, title);
  }

  showLength(element: Element, anchor: Point | undefined, length: number, title: string) {
    this.show(element, anchor, [['长度:', this.length(length)]], title);
  }

  showLengthArea(
    element: Element,
    anchor: Point | undefined,
    length: number,
    area: number,
    title: string,
  ) {
    const lines: Description = [
      ['周长:', this.length(length)],
      ['面积:', this.area(area)],
    ];
    this.show(element, anchor, lines, title);
  }

  show(element: Element, anchor: Point | undefined, lines: Description, title: string) {
    // Takes the element's id, which ties one tooltip to one element.
    const tooltip = new Tooltip({
      id: element.id,
      title,
      anchor,
      content: contentOf(lines),
      layerId: this.layer.getLayerId(),
      offset: [0, 0],
      autoPan: true,
      // The element lives as long as its tooltip, so closing the one takes the other off the
      // layer.
      onClose: () => this.layer.remove(element),
    });
    this.tooltipWare.add(tooltip, false);
  }

  length(metres: number): string {
    // Up to 1000 it stays in metres: 1000 gives "1000m", 1500 gives "1.50km".
    return lengthText(metres);
  }

  area(squareMetres: number): string {
    // The change comes above a million: 1000000 gives "1000000m²", 2500000 gives "2.50km²".
    return areaText(squareMetres);
  }
}
