import { SpatialRel } from '../../analysis/spatial-rel';
import { record } from '../../core/record';
import type { Class } from '../../core/sdk-object';
import { SpatialFilter } from '../../web/features/filters';
import { takes } from '../takes';
import type { Tool } from '../tool';
import { type BufferLayers, isBlocked, layerFields } from './buffer-drawing';

interface LooksAround extends BufferLayers {
  /** What the view asks a service for. */
  spatialFilter: SpatialFilter;
  openView(): void;
  hideView(): void;
}

const view = 'bufferInputView';

/**
 * A tool whose geometry goes to the host's view that looks around it. Only tools of the older build have
 * that view.
 */
/* @__NO_SIDE_EFFECTS__ */
export function looksAround<Base extends Class<Tool>>(
  Base: Base,
): new (
  options?: NonNullable<ConstructorParameters<Base>[0]> & BufferLayers,
) => InstanceType<Base> & LooksAround {
  class Looking extends record(
    takes(Base as unknown as typeof Tool, 'viewFacade', 'progress'),
    layerFields,
  ) {
    spatialFilter = new SpatialFilter({ spatialRel: SpatialRel.Intersects, returnGeometry: true });

    override isEnabled(): boolean {
      return isBlocked(this);
    }

    openView() {
      const { spatialFilter, inputlayer, outputlayer } = this;
      const bufferLayers = { inputlayer, outputlayer };
      this.viewFacade.activeView('centerView', view, { spatialFilter, bufferLayers });
    }

    hideView() {
      this.viewFacade.showView(view, false);
    }
  }
  return Looking as never;
}
