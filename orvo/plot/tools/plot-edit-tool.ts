/*
 * Turns presses, moves and releases into selecting and editing plot symbols. A press is matched
 * against the layer and sorted by `editOp`; it then selects a symbol or starts a drag in
 * `EditMode`, which later moves feed and the release completes. `currentPlotElement` holds the
 * selection between presses, and `mousedownFlag` tells a drag from mere hovering. The plug-in
 * hears of selections and releases. `onCreate` must run before any pointer event, since it
 * supplies the edit mode and the selection set.
 */
import type { Element } from '../../elements/element';
import type { ElementBase } from '../../elements/element-base';
import type { PlotElement } from '../../elements/plot-element';
import { Point } from '../../geometry/point';
import type { ElementLayer } from '../../layers/element-layer';
import { Graphic } from '../../layers/graphic';
import type { ILayer } from '../../layers/layer';
import type { Pointer } from '../../map/i-map';
import type { CommandContext } from '../../tools/host';
import { unselectAll } from '../../tools/selected';
import { takes } from '../../tools/takes';
import { Tool, type ToolOptions } from '../../tools/tool';
import { EditMode } from './edit-mode';

/** What a press has met: a symbol to select, the selected one, or one of its handles. */
const EditOp = { none: -1, select: 1, move: 2, handle: 3 } as const;

const DELETE = 46;

/** Selects plot symbols, and edits the selected one. */
export class PlotEditTool extends takes(Tool, 'map', 'plotPlugin') {
  plotLayer?: ElementLayer;
  selectionSet!: CommandContext['graphicSelectionSet'];
  currentPlotElement?: PlotElement;
  mousedownFlag = false;
  editMode!: EditMode;
  mapz?: number;

  constructor(options: ToolOptions & { layer?: ElementLayer } = {}) {
    super(options);
    this.plotLayer = options.layer;
  }

  override deactivate() {
    super.deactivate();
    this.endEdit();
  }

  onClearLayers(layers: ILayer[]) {
    // Other layers can be cleared without ending the edit.
    if (this.currentPlotElement && layers.includes(this.plotLayer!)) this.endEdit();
  }

  /** Not available while there is no symbol. */
  override isEnabled(): boolean {
    // True means unavailable: a layer without symbols gives true, and so does having no layer.
    return !this.plotLayer?.getCount();
  }

  override onCreate(context: CommandContext) {
    super.onCreate(context);
    this.selectionSet = context.graphicSelectionSet;
    this.editMode = new EditMode({ plotLayer: this.plotLayer, srid: context.spatialRef.srid });
  }

  override onClick(arg?: unknown) {
    super.onClick(arg);
    this.mousedownFlag = false;
  }

  override onMouseDown(...[, , pixelX, pixelY, x, y]: Pointer) {
    this.mousedownFlag = true;
    const hit = this.plotLayer!.hitTest(pixelX, pixelY);
    // A press beside all symbols drops the selection.
    if (!hit) return this.endEdit();
    // Otherwise the map would pan along with the drag. `endEdit` and `drags` let it pan again.
    this.map.stopDragPan();
    const point = new Point({ x, y });
    const element = hit.element as Element;
    const op = this.editOp(hit);
    if (op === EditOp.handle) return this.editPoint(element, point);
    if (op === EditOp.none) return;
    if (op === EditOp.select || this.hasLostHandles()) {
      // The old selection goes first, because `cancelEdit` empties the whole selection set and
      // would take the new symbol with it. A selected symbol without its handles also passes
      // through here to be selected afresh.
      this.cancelEdit(this.currentPlotElement);
      this.beginEdit(hit, point);
    } else {
      // Already selected, so only a new drag begins and the plug-in isn't told again.
      this.editElement(element, point);
    }
    this.activeCommand('SymbolEditCommand', element);
  }

  drags(x: number, y: number): boolean {
    const isHit = !!this.plotLayer!.hitTest(x, y);
    // A press has stopped the map, which a finger beside the symbols moves.
    if (!isHit) this.map.resumeDragPan();
    return isHit;
  }

  undoDrag() {
    this.editMode.undo();
  }

  override onMouseMove(...[, , , , x, y]: Pointer) {
    // Without a pressed button the pointer merely hovers, and the symbol must not follow it.
    if (!this.currentPlotElement || !this.mousedownFlag) return;
    this.editMode.drag(new Point({ x, y, z: this.mapz }));
  }

  /** Three-dimensional maps tell where the pointer meets the ground. */
  onPosition3d(_x: number, _y: number, z: number) {
    this.mapz = z;
  }

  override onMouseUp(..._pointer: Pointer) {
    // This comes before the plug-in is told, as it replaces the rough drawing of a drag with the
    // full one. A press and release without a move is reported as an update too.
    this.editMode.endEdit();
    if (this.currentPlotElement) this.plotPlugin?.updateElement(this, this.currentPlotElement);
    this.mousedownFlag = false;
  }

  override onKeyDown(keyCode: number, _shift: boolean) {
    if (keyCode === DELETE) this.activeCommand('PlotDelete', '是否删除该标绘?');
  }

  editOp({ element }: Graphic): number {
    // A symbol's parts have the symbol as parent, while handles have none. A hit on a part of the
    // selected symbol is therefore a move, and on a part of another one a selection.
    const parent = (element as ElementBase | undefined)?.parent;
    if (parent) return parent === this.currentPlotElement ? EditOp.move : EditOp.select;
    // Only the selected symbol has handles.
    return element && this.currentPlotElement ? EditOp.handle : EditOp.none;
  }

  /** The selected symbol may have left the layer, and come back. */
  private hasLostHandles(): boolean {
    // Layers of a host's own kind may not tell.
    const drawn = this.plotLayer!.lookup?.(this.currentPlotElement!);
    // A symbol that the layer doesn't find, or a layer without `lookup`, counts as having kept its
    // handles.
    return !!drawn && !drawn.selected;
  }

  /** Selects the symbol that was met; the same press may drag it on. */
  beginEdit({ element: part }: Graphic, point: Point) {
    // The hit yields one part, but the symbol as a whole is selected and dragged.
    const element = (part as ElementBase).parent as PlotElement;
    const graphic = new Graphic({ element, layer: this.plotLayer });
    this.currentPlotElement = element;
    this.selectionSet.add(graphic);
    this.plotLayer!.selectEdit(graphic);
    this.plotPlugin?.selectElement(this, element);
    this.editMode.beginEdit(element, point);
  }

  editElement(part: Element, point: Point) {
    this.editMode.editingElement(part.parent as PlotElement, point);
  }

  editPoint(handle: Element, point: Point) {
    // The point itself is passed on and not a copy: `EditMode` shifts this very object and then
    // redraws from the plot.
    this.editMode.editingPoint(handle.geometry as Point, point);
  }

  endEdit() {
    this.map.resumeDragPan();
    // The selection is still needed here to be withdrawn, so `currentPlotElement` is emptied last.
    // With nothing selected, the same steps run with undefined.
    this.cancelEdit(this.currentPlotElement);
    this.editMode.endEdit();
    this.activeCommand('SymbolEditCommand');
    this.currentPlotElement = undefined;
  }

  cancelEdit(element?: PlotElement) {
    this.plotLayer!.unSelectEdit(new Graphic({ element }));
    this.plotPlugin?.unSelectElement(this, element);
    unselectAll(this.selectionSet);
  }
}
