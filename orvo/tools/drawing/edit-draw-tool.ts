import { byClass, of } from '../../core/by-class';
import type { Element } from '../../elements/element';
import { Circle } from '../../geometry/areas/circle';
import { Ellipse } from '../../geometry/areas/ellipse';
import { Envelope } from '../../geometry/envelope';
import type { Geometry } from '../../geometry/geometry';
import type { Point } from '../../geometry/point';
import type { ElementLayer } from '../../layers/element-layer';
import type { Graphic } from '../../layers/graphic';
import type { Pointer } from '../../map/i-map';
import { takes } from '../takes';
import { DrawEditTool, type DrawEditToolOptions } from './draw-edit-tool';

/** Views run `sure` and `cancel` by themselves; they mean the tool that was made last. */
let latest: EditDrawTool | undefined;

/** Takes over where the handles are; the handles of other kinds are their vertices. */
const measure = /* @__PURE__ */ byClass<[handles: Point[]], void>(
  of(Circle, (circle, [center, rim]) => {
    circle.radius = Math.hypot(rim!.x - center!.x, rim!.y - center!.y);
  }),
  of(Ellipse, (ellipse, [center, corner]) => {
    ellipse.axisX = corner!.x - center!.x;
    ellipse.axisY = center!.y - corner!.y;
  }),
  of(Envelope, (box, [first, second]) => {
    Object.assign(box, { minx: first!.x, miny: first!.y, maxx: second!.x, maxy: second!.y });
  }),
);

/** Edits elements of a layer: a press on one begins, a press beside them ends it. */
export class EditDrawTool extends takes(DrawEditTool, 'symbolTable', 'spatialRef') {
  layer: ElementLayer;
  /** Takes the place of the element that was picked. */
  templateElement?: Element;
  /** What the editing began with. */
  lastGeometry?: Geometry | null;

  constructor(options: DrawEditToolOptions & { layer?: ElementLayer } = {}) {
    super({ ...options, cursor: 'crosshair' });
    this.layer = options.layer!;
    latest = this;
  }

  override onMouseDown(...pointer: Pointer) {
    const [, , x, y] = pointer;
    const picked = this.targetAt(x, y)?.element as Element | undefined;
    if (!picked) return super.onMouseDown(...pointer);
    const copy = picked.copy();
    this.switch(this.createElement(copy));
    this.layer.remove(picked);
    // Layers of a host's own kind may not have one.
    this.layer.index?.handOn(picked, copy);
    this.templateElement = copy;
    this.lastGeometry = copy.geometry?.copy();
  }

  sure() {
    latest?.stopEdit();
  }

  cancel() {
    if (latest?.currentElement) latest.templateElement!.geometry = latest.lastGeometry;
    latest?.stopEdit();
  }

  override canEdit(_targetHit: unknown, editHit?: Graphic | null): boolean {
    return this.handles().includes(editHit?.getGeometry() as Point);
  }

  override updateGeometry(_point: Point, element: Element): Element {
    measure(element.geometry!, this.handles());
    return element;
  }

  override onEndDraw(element?: Element) {
    if (element) this.layer.add(this.templateElement);
  }

  protected override targetLayer() {
    return this.layer;
  }

  /**
   * Nothing beneath a handle: who presses one means it. Parts of groups, plot symbols and entities are
   * left alone, too: the whole would lose them.
   */
  protected override targetAt(x: number, y: number) {
    if (this.isHandleAt(x, y)) return undefined;
    const hit = super.targetAt(x, y);
    const isWhole =
      hit?.element && this.layer.get(this.layer.findIndex(hit.element)) === hit.element;
    return isWhole ? hit : undefined;
  }
}
