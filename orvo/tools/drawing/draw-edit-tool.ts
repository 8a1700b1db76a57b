import * as differences from '../../core/differences';
import { Element } from '../../elements/element';
import type { MultiPolygon } from '../../geometry/areas/multi-polygon';
import type { Polygon } from '../../geometry/areas/polygon';
import type { Geometry } from '../../geometry/geometry';
import { GeometryType } from '../../geometry/geometry-type';
import type { Point } from '../../geometry/point';
import type { ElementLayer } from '../../layers/element-layer';
import { Graphic } from '../../layers/graphic';
import type { ILayer } from '../../layers/layer';
import type { Pointer } from '../../map/i-map';
import type { CommandContext } from '../host';
import { takes } from '../takes';
import { Tool, type ToolOptions } from '../tool';

export interface DrawEditToolOptions extends ToolOptions {
  /** Name or id of the layer whose elements win over the handles that lie on them. */
  layerId?: string | number;
  /** Shows what is being edited, with its handles. */
  drawLayer?: ElementLayer;
}

type Hit = Graphic | null | undefined;

/** The symbols by which elements of a kind are shown while they are being edited. */
const editSymbols: Record<number, string | undefined> = {
  [GeometryType.Point]: 'PointFeatureSelectEditSymbol',
  [GeometryType.Path]: 'TrafficDamage3',
  [GeometryType.Polyline]: 'TrafficDamage3',
  [GeometryType.LineString]: 'TrafficDamage3',
  [GeometryType.MultiLineString]: 'TrafficDamage3',
  [GeometryType.Polygon]: 'PolygonQueryDraw',
  [GeometryType.MultiPolygon]: 'PolygonQueryDraw',
  [GeometryType.Circle]: 'PolygonQueryDraw',
  [GeometryType.Ellipse]: 'PolygonQueryDraw',
  [GeometryType.Envelope]: 'PolygonQueryDraw',
};

function ringsOf(geometry: Geometry): { points: Point[]; isClose(): boolean }[] {
  switch (geometry.getGeometryType()) {
    case GeometryType.Polygon:
      return (geometry as Polygon).getParts();
    case GeometryType.MultiPolygon:
      return (geometry as MultiPolygon).getParts().flatMap(ringsOf);
    default:
      return [];
  }
}

/** Reshapes an element by its handles. `onEndDraw` gets it when that is over. */
export class DrawEditTool extends takes(Tool, 'map') {
  layerId?: string | number;
  drawLayer: ElementLayer;
  symbolTable?: CommandContext['symbolTable'];
  currentElement?: Element;
  editGraphic?: Graphic;
  /** The handle that is being dragged. */
  editElement?: Element;
  mousedownFlag = false;
  /** Where that handle was. */
  private origin?: { x: number; y: number };

  constructor(options: DrawEditToolOptions = {}) {
    super({ ...options, cursor: options.cursor ?? 'crosshair' });
    this.layerId = options.layerId;
    this.drawLayer = options.drawLayer!;
  }

  override deactivate() {
    super.deactivate();
    this.stopEdit();
  }

  override onClick(arg?: { layer?: ILayer }) {
    super.onClick(arg);
    if (arg?.layer) this.layerId = arg.layer.id;
  }

  /** Begins to edit an element, which goes onto the drawing layer. */
  switch(element: Element) {
    if (this.editGraphic && differences.editingEndsItself) this.stopEdit();
    for (const ring of ringsOf(element.geometry!)) {
      // One handle then moves both ends.
      if (ring.isClose()) ring.points.splice(-1, 1, ring.points[0]!);
    }
    this.currentElement = element;
    this.drawLayer.add(element);
    this.editGraphic = new Graphic({ layer: this.drawLayer, element });
    this.drawLayer.selectEdit(this.editGraphic);
  }

  override onMouseDown(...[, , x, y]: Pointer) {
    this.mousedownFlag = true;
    if (!this.targetLayer()) return;
    const [targetHit, editHit] = [this.targetAt(x, y), this.drawLayer.hitTest(x, y)];
    if (this.canEdit(targetHit, editHit)) return this.beginEdit(targetHit, editHit);
    if (!editHit && differences.editingEndsItself) this.stopEdit();
    this.releaseMap();
  }

  /** Only handles, and none beneath an element of the layer. */
  drags(x: number, y: number): boolean {
    return this.isHandleAt(x, y) && !this.targetAt(x, y);
  }

  undoDrag() {
    this.moveHandle(this.origin!);
  }

  override onMouseMove(...[, , , , x, y]: Pointer) {
    if (this.mousedownFlag) this.moveHandle({ x, y });
  }

  private moveHandle(place: { x: number; y: number }) {
    if (!this.editElement) return;
    const point = this.editElement.geometry as Point;
    Object.assign(point, place);
    this.currentElement = this.updateGeometry(point, this.currentElement!);
    this.drawLayer.update(this.currentElement);
    this.onDrawingEdit(this.currentElement);
  }

  override onMouseUp(..._pointer: Pointer) {
    this.mousedownFlag = false;
    this.releaseMap();
    this.editElement = undefined;
  }

  /** For kinds whose handles aren't their vertices: takes over where a handle is now. */
  updateGeometry(_point: Point, element: Element): Element {
    return element;
  }

  /** A press beside everything ends the editing. */
  beginEdit(targetHit: Hit, editHit: Hit) {
    if (targetHit) return;
    if (!editHit) return this.stopEdit();
    if (editHit.element === this.currentElement) return;
    this.map.stopDragPan();
    this.editElement = editHit.element as Element;
    const { x, y } = this.editElement.geometry as Point;
    this.origin = { x, y };
  }

  stopEdit() {
    this.map.stopDragPan();
    this.map.resumeDragPan();
    this.onEndDraw(this.currentElement);
    this.drawLayer.clear();
    this.currentElement = undefined;
    this.editElement = undefined;
    this.editGraphic = undefined;
    this.mousedownFlag = false;
  }

  onClearLayers(layers: ILayer[]) {
    const target = this.targetLayer();
    const isGone = !!target && layers.includes(target);
    // It was off its layer, but it is one of those that the user has cleared.
    if (isGone) this.currentElement = undefined;
    if (isGone || layers.includes(this.drawLayer)) this.stopEdit();
  }

  canEdit(_targetHit: Hit, _editHit: Hit): boolean {
    return true;
  }

  onDrawingEdit(_element: Element) {}

  /** Gets what was edited, if anything was. */
  onEndDraw(_element?: Element) {}

  /** Makes what is shown while an element is being edited. They share the geometry. */
  createElement({ geometry }: Element): Element {
    const name = editSymbols[geometry!.getGeometryType()];
    return new Element({ geometry, symbol: name ? this.symbolTable?.find(name) : undefined });
  }

  protected targetLayer(): ILayer | undefined {
    return this.map.findLayer(this.layerId!);
  }

  /** What lies on the layer there, and wins over a handle. */
  protected targetAt(x: number, y: number): Hit {
    return this.targetLayer()?.hitTest(x, y);
  }

  /** A point's own body isn't its handle, though both have the same geometry. */
  protected isHandleAt(x: number, y: number): boolean {
    const hit = this.drawLayer.hitTest(x, y);
    if (hit?.element === this.currentElement) return false;
    return this.handles().includes(hit?.getGeometry() as Point);
  }

  /** The points that can be dragged, in the order of their handles. */
  protected handles(): Point[] {
    const feature = this.currentElement && this.drawLayer.lookup(this.currentElement);
    return feature?.HighLight?.map(({ Geometry }) => Geometry as Point) ?? [];
  }

  /** The map can be dragged again; that gives it a cursor of its own. */
  private releaseMap() {
    this.map.stopDragPan();
    this.map.resumeDragPan();
    this.setCursor('crosshair');
  }
}
