/*
 * Highlights the features that a finished box meets on one feature layer. The graphics of the last
 * box are kept here and not in the selection that commands share, so each new run or box first
 * takes the highlight off them.
 */
import type { Element } from '../../elements/element';
import type { Envelope } from '../../geometry/envelope';
import type { FeatureLayer } from '../../layers/feature-layer';
import type { Graphic } from '../../layers/graphic';
import { DrawTool, type DrawToolOptions } from '../drawing/draw-tool';

/** Selects the features of a layer that a drawn box meets. */
export class BoxSelectTool extends DrawTool {
  layer?: FeatureLayer;
  /** What the last box has selected. */
  graphics: Graphic[] = [];

  constructor(options: DrawToolOptions & { layer?: FeatureLayer } = {}) {
    super(options);
    this.layer = options.layer;
  }

  override onClick(arg?: { layer?: FeatureLayer }) {
    super.onClick(arg);
    // Comes before the layer is replaced, because `unSelect` works on whichever layer the field
    // holds.
    this.unSelect();
    if (arg?.layer) this.layer = arg.layer;
  }

  override onEndDraw({ geometry }: Element) {
    // Needs the old list, which the next line overwrites.
    this.unSelect();
    this.graphics = this.layer!.boxSelect(geometry as Envelope) ?? [];
    for (const graphic of this.graphics) this.layer!.select(graphic);
  }

  private unSelect() {
    for (const graphic of this.graphics) this.layer!.unSelect(graphic);
  }
}
