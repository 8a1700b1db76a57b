import type { Element } from '../../elements/element';
import type { Geometry } from '../../geometry/geometry';
import type { Graphic } from '../../layers/graphic';
import type { ILayer } from '../../layers/layer';
import { DrawTool, type DrawToolOptions } from '../drawing/draw-tool';

type BoxLayer = ILayer & { boxSelect(box: Geometry): Graphic[] };

/** Selects the features of a layer that a drawn box meets. */
export class BoxSelectTool extends DrawTool {
  layer?: BoxLayer;
  /** What the last box has selected. */
  graphics: Graphic[] = [];

  constructor(options: DrawToolOptions & { layer?: BoxLayer } = {}) {
    super(options);
    this.layer = options.layer;
  }

  override onClick(arg?: { layer?: BoxLayer }) {
    super.onClick(arg);
    this.unSelect();
    if (arg?.layer) this.layer = arg.layer;
  }

  override onEndDraw({ geometry }: Element) {
    this.unSelect();
    this.graphics = this.layer!.boxSelect(geometry!);
    for (const graphic of this.graphics) this.layer!.select(graphic);
  }

  private unSelect() {
    for (const graphic of this.graphics) this.layer!.unSelect(graphic);
  }
}
