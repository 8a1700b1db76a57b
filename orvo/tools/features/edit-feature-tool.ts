import { Element } from '../../elements/element';
import type { Geometry } from '../../geometry/geometry';
import type { Point } from '../../geometry/point';
import type { Graphic } from '../../layers/graphic';
import { DrawEditTool, type DrawEditToolOptions } from '../drawing/draw-edit-tool';
import type { CommandContext, IShowView } from '../host';
import type { FeatureEdit } from './feature-edit';

/** Views run `sure` and `cancel` by themselves; they mean the tool that was made last. */
let latest: EditFeatureTool | undefined;

/** Reshapes a feature, while a view shows its values. */
export class EditFeatureTool extends DrawEditTool {
  showView: IShowView;
  /** What the editing began with. */
  lastGeometry?: Geometry | null;
  private editing?: FeatureEdit;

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

  override onCreate(context: CommandContext) {
    super.onCreate(context);
    this.symbolTable = context.symbolTable;
  }

  override onClick(editing?: FeatureEdit) {
    // The feature before gets its shape while it is still known.
    this.stopEdit();
    super.onClick(editing);
    if (!editing) return;
    this.editing = editing;
    const { layer, entity, dataType } = editing;
    const geometry = entity.getGeometry();
    this.lastGeometry = geometry?.copy();
    const [sureCallback, cancelCallback] = [this.sure, this.cancel];
    this.showView.displayView({ dataType, entity, sureCallback, cancelCallback });
    // Its values can be changed all the same.
    if (!geometry) return;
    layer.remove(entity);
    this.switch(this.createElement(new Element({ geometry })));
  }

  sure() {
    latest?.stopEdit();
    latest?.editing?.sureCallback?.();
  }

  /** Gives the feature the shape back that it had. */
  cancel() {
    if (!latest?.editing) return;
    latest.stopEdit();
    const { layer, entity, cancelCallback } = latest.editing;
    entity.setGeometry(latest.lastGeometry ?? null);
    layer.updateEntity(entity);
    cancelCallback?.();
  }

  override canEdit(_targetHit: unknown, editHit?: Graphic | null): boolean {
    return this.handles().includes(editHit?.getGeometry() as Point);
  }

  override onEndDraw(element?: Element) {
    if (!element) return;
    const { layer, entity } = this.editing!;
    entity.setGeometry(element.geometry!);
    layer.addFeature(entity);
  }

  protected override targetLayer() {
    return this.editing?.layer;
  }
}
