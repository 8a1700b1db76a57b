import { Element } from '../../elements/element';
import type { Geometry } from '../../geometry/geometry';
import type { Point } from '../../geometry/point';
import type { Graphic } from '../../layers/graphic';
import { DrawEditTool, type DrawEditToolOptions } from '../drawing/draw-edit-tool';
import type { IShowView } from '../host';
import { takes } from '../takes';
import type { FeatureEdit } from './feature-edit';

/** Views run `sure` and `cancel` by themselves; they mean the tool that was made last. */
let latest: EditFeatureTool | undefined;

/** Reshapes a feature, while a view shows its values. */
export class EditFeatureTool extends takes(DrawEditTool, 'symbolTable', 'spatialRef') {
  showView: IShowView;
  /** What the editing began with. */
  lastGeometry?: Geometry | null;
  layer!: FeatureEdit['layer'];
  entity!: FeatureEdit['entity'];
  sureCallback?: () => void;
  cancelCallback?: () => void;

  constructor(options: DrawEditToolOptions & { showView?: IShowView } = {}) {
    super({ ...options, cursor: 'crosshair' });
    this.showView = options.showView!;
    latest = this;
  }

  /** The feature keeps its new shape. */
  override deactivate() {
    super.deactivate();
    this.showView.displayView(false);
  }

  override onClick(editing?: FeatureEdit) {
    // The feature before gets its shape while it is still known.
    this.stopEdit();
    super.onClick(editing);
    if (!editing) return;
    const { layer, entity, dataType, sureCallback, cancelCallback } = editing;
    Object.assign(this, { layer, entity, sureCallback, cancelCallback });
    const geometry = entity.getGeometry();
    this.lastGeometry = geometry?.copy();
    const { sure, cancel } = this;
    const answers = { sureCallback: sure, cancelCallback: cancel };
    this.showView.displayView({ dataType, entity, ...answers });
    // Its values can be changed all the same.
    if (!geometry) return;
    layer.remove(entity);
    this.switch(this.createElement(new Element({ geometry })));
  }

  sure() {
    latest?.stopEdit();
    latest?.sureCallback?.();
  }

  /** Gives the feature the shape back that it had. */
  cancel() {
    if (!latest?.entity) return;
    latest.stopEdit();
    latest.entity.setGeometry(latest.lastGeometry ?? null);
    latest.layer.updateEntity(latest.entity);
    latest.cancelCallback?.();
  }

  override canEdit(_targetHit: unknown, editHit?: Graphic | null): boolean {
    return this.handles().includes(editHit?.getGeometry() as Point);
  }

  override onEndDraw(element?: Element) {
    if (!element) return;
    this.entity.setGeometry(element.geometry!);
    this.layer.addFeature(this.entity);
  }

  protected override targetLayer() {
    return this.layer;
  }

  /** Nothing beneath a handle: districts share borders, and who presses a handle means it. */
  protected override targetAt(x: number, y: number) {
    return this.isHandleAt(x, y) ? undefined : super.targetAt(x, y);
  }
}
