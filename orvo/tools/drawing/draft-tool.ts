import type { Element } from '../../elements/element';
import type { ElementLayer } from '../../layers/element-layer';
import { DrawTool, type DrawToolOptions } from './draw-tool';

/** Draws one element onto a layer. */
export class DraftTool extends DrawTool {
  layer?: ElementLayer;

  /** @param options `layer` keeps what was drawn */
  constructor(options: DrawToolOptions & { layer?: ElementLayer } = {}) {
    super({ ...options, canContinue: false });
    this.layer = options.layer;
  }

  /** Not available while the layer is hidden. */
  override isEnabled(): boolean {
    return this.layer?.visible === false;
  }

  override onEndDraw(element: Element) {
    this.layer!.add(element);
  }
}
