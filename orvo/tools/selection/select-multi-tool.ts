import type { GraphicSelectionSet } from '../../layers/graphic-selection-set';
import { SelectTool, type SelectToolOptions } from './select-tool';

/** Selects several things, one press after the other. A press beside them begins anew. */
export class SelectMultiTool extends SelectTool {
  /** So many; the next press begins anew. Without a number there may be any. */
  selectCount?: number;

  constructor(options: SelectToolOptions & { selectCount?: number } = {}) {
    super(options);
    this.selectCount = options.selectCount;
  }

  override canContinue(selection: GraphicSelectionSet): boolean {
    return selection.getCount() !== this.selectCount;
  }

  override onUnSelectGraphic() {
    this.cancelSelected();
  }
}
