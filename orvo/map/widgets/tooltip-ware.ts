import type EngineMap from 'ol/Map';
import Overlay from 'ol/Overlay';
import type { LayerMap } from '../../layers/engine-layer';
import { ITooltipWare } from './interfaces';
import type { Tooltip } from './records';
import { tooltipBox } from './tooltip-box';

interface Shown {
  tooltip: Tooltip;
  overlay: Overlay;
}

interface Options {
  map?: LayerMap;
  /** Layers whose tooltips stay when one is added that wants to be alone. */
  excluseLayerIds?: (string | number)[];
}

/** Keeps the tooltips of a map. They are called by their own identifier or by their layer's. */
export class TooltipWareImpl extends ITooltipWare {
  map: EngineMap;
  excluseLayerIds: (string | number)[];
  lastTip?: Tooltip;
  protected shown: Shown[] = [];

  constructor(options: Options = {}) {
    super(options);
    this.map = options.map?.map as EngineMap;
    this.excluseLayerIds = options.excluseLayerIds ?? [];
  }

  /** @param exclusive whether the last tooltip is closed, with all others of its layer */
  add(overlay: Overlay | Tooltip, exclusive?: boolean): HTMLElement | undefined {
    this.map.addOverlay(overlay as Overlay);
    if (!exclusive) return;
    const last = this.lastTip;
    this.lastTip = undefined;
    if (!last || this.excluseLayerIds.includes(last.layerId!)) return;
    this.remove(last.layerId);
    this.remove(last.id);
  }

  remove(key?: string | number) {
    for (const { overlay } of this.called(key)) this.map.removeOverlay(overlay);
    this.shown = this.shown.filter(({ overlay }) => overlay.getMap());
  }

  clear() {
    for (const { overlay } of this.shown) this.map.removeOverlay(overlay);
    this.shown = [];
  }

  /** Moves a tooltip to its place. */
  update({ id, anchor }: Tooltip) {
    const shown = this.shown.find(({ tooltip }) => tooltip.id === id);
    if (anchor) shown?.overlay.setPosition([anchor.x, anchor.y]);
  }

  show(key: string | number, visible: boolean) {
    for (const { overlay } of this.called(key)) {
      overlay.getElement()!.style.display = visible ? 'block' : 'none';
    }
  }

  private called(key?: string | number) {
    return this.shown.filter(({ tooltip }) => tooltip.layerId === key || tooltip.id === key);
  }

  createContainer(tooltip: Tooltip): HTMLElement {
    const box = tooltipBox(tooltip, () => {
      this.remove(tooltip.id);
      const { onClose } = tooltip;
      tooltip.onClose = undefined;
      onClose?.();
    });
    // On the way down: what lies in the box may keep the click to itself.
    box.addEventListener('click', () => this.raise(box), true);
    return box;
  }

  /** Puts a box over the others. The engine has wrapped each in an element that has the place. */
  protected raise(box: HTMLElement) {
    for (const { overlay } of this.shown) {
      const other = overlay.getElement()!;
      other.parentElement!.style.zIndex = other === box ? '2' : '1';
    }
  }
}

/** Shows tooltips on a map. */
export class TooltipWare extends TooltipWareImpl {
  override add(tooltip: Tooltip, exclusive?: boolean): HTMLElement {
    const { anchor, offset, autoPan } = tooltip;
    const element = this.createContainer(tooltip);
    const overlay = new Overlay({
      element,
      offset,
      autoPan: autoPan && { animation: { duration: 250 } },
      position: anchor && [anchor.x, anchor.y],
    });
    super.add(overlay, exclusive);
    this.shown.push({ tooltip, overlay });
    this.lastTip = tooltip;
    this.raise(element);
    return element;
  }
}
