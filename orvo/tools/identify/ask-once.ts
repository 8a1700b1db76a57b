import type { GraphicSelectionSet } from '../../layers/graphic-selection-set';
import type { ILayer } from '../../layers/layer';
import type { Pointer } from '../../map/i-map';
import type { CommandContext } from '../host';
import { unselectAll } from '../selected';
import { takes } from '../takes';
import { Tool, type ToolOptions } from '../tool';
import { withProgress } from '../with-progress';

export interface AskOnceOptions extends ToolOptions {
  /** The layer that the view is told of. */
  layerId?: string | number;
}

/** Asks a service, once, what lies under the pointer, and has a view of the host show it. */
export abstract class AskOnceTool<Found> extends takes(Tool, 'map', 'progress', 'promptbox') {
  layerId?: string | number;
  selectionSet?: GraphicSelectionSet;

  constructor(options: AskOnceOptions = {}) {
    super(options);
    this.layerId = options.layerId;
  }

  /** What the user reads when it fails. */
  protected abstract readonly complaint: string;
  /** @param x the place in pixels */
  protected abstract ask(x: number, y: number): PromiseLike<Found>;
  protected abstract show(found: Found, layer?: ILayer): void;

  override onCreate(context: CommandContext) {
    super.onCreate(context);
    this.selectionSet = context.graphicSelectionSet;
  }

  override onMouseDown(...[, , x, y]: Pointer) {
    this.cancelSelected();
    const layer = this.layerId === undefined ? undefined : this.map.findLayer(this.layerId);
    withProgress(
      this,
      () => this.ask(x, y),
      this.complaint,
      found => this.show(found, layer),
    );
    this.activeCommand('NoopTool');
  }

  drags(): boolean {
    return false;
  }

  cancelSelected() {
    if (this.selectionSet) unselectAll(this.selectionSet);
  }
}
