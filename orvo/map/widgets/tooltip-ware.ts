import type EngineMap from 'ol/Map';
import Overlay from 'ol/Overlay';
import { removeItem } from '../../geometry/point-list';
import type { LayerMap } from '../../layers/engine-layer';
import { panOnceDrawn } from './auto-pan';
import { ITooltipWare } from './interfaces';
import { keepSmall, keepWhole } from './keep-whole';
import type { Tooltip } from './records';
import { tooltipBox } from './tooltip-box';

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
  /** The tooltips of each layer. */
  container: Record<string, Overlay[]> = Object.create(null);
  /** Each tooltip by its own identifier. */
  IdContainer: Record<string, Overlay> = Object.create(null);
  /** Their boxes, in the order in which they were made. */
  elements: HTMLElement[] = [];
  /** Boxes that are new or have got another size, as by a photo that came late. */
  private changed = new Set<HTMLElement>();
  private readonly sizes = new ResizeObserver(entries => {
    for (const { target } of entries) this.changed.add(target as HTMLElement);
    this.map?.render();
  });

  constructor(options: Options = {}) {
    super(options);
    this.map = options.map?.map as EngineMap;
    this.excluseLayerIds = options.excluseLayerIds ?? [];
    this.map?.on('change:size', () => {
      this.changed = new Set(this.elements);
    });
    this.map?.on('postrender', () => {
      for (const box of this.changed) keepSmall(box, this.map.getSize());
      this.changed.clear();
      keepWhole(this.overlays());
    });
  }

  /** @param exclusive whether the last tooltip is closed, with all others of its layer */
  add(overlay: Overlay | Tooltip, exclusive?: boolean): HTMLElement | undefined {
    this.map.addOverlay(overlay as Overlay);
    this.map.render();
    this.raise((overlay as Overlay).getElement());
    if (!exclusive) return;
    const last = this.lastTip;
    this.lastTip = undefined;
    if (!last || this.excluseLayerIds.includes(last.layerId!)) return;
    this.remove(last.layerId);
    this.remove(last.id);
  }

  remove(key?: string | number) {
    this.close(this.called(key));
  }

  clear() {
    this.close(this.overlays());
  }

  private overlays(): Overlay[] {
    const { container, IdContainer } = this;
    return [...new Set([...Object.values(container).flat(), ...Object.values(IdContainer)])];
  }

  protected close(overlays: Overlay[]) {
    for (const overlay of overlays) {
      this.map.removeOverlay(overlay);
      this.removeOverlay(overlay);
    }
  }

  /** Forgets a tooltip that is off the map. */
  removeOverlay(overlay: Overlay) {
    const box = overlay.getElement();
    removeItem(this.elements, box);
    if (box) this.sizes.unobserve(box);
    for (const ofLayer of Object.values(this.container)) removeItem(ofLayer, overlay);
    for (const [id, other] of Object.entries(this.IdContainer)) {
      if (other === overlay) delete this.IdContainer[id];
    }
  }

  /** Moves a tooltip to its place. */
  update({ id, anchor }: Tooltip) {
    if (anchor) this.IdContainer[id]?.setPosition([anchor.x, anchor.y]);
    this.map.render();
  }

  show(key: string | number, visible: boolean) {
    for (const overlay of this.called(key)) {
      overlay.getElement()!.style.display = visible ? 'block' : 'none';
    }
    this.map.render();
  }

  private called(key?: string | number): Overlay[] {
    const name = String(key);
    return [this.container[name] ?? [], this.IdContainer[name] ?? []].flat();
  }

  createContainer(tooltip: Tooltip): HTMLElement {
    const box = tooltipBox(tooltip, () => {
      // On another layer something may have the same identifier: its tooltip stays.
      const own = this.overlays().find(overlay => overlay.getElement() === box);
      if (own) this.IdContainer[tooltip.id] = own;
      this.remove(tooltip.id);
      const { onClose } = tooltip;
      tooltip.onClose = undefined;
      onClose?.();
    });
    // On the way down: what lies in the box may keep the click to itself.
    box.addEventListener('click', () => this.raise(box), true);
    this.elements.push(box);
    this.changed.add(box);
    this.sizes.observe(box);
    return box;
  }

  /** Puts a box over the others. The engine has wrapped each in an element that has the place. */
  private raise(box?: HTMLElement) {
    for (const other of this.elements) {
      const place = other.parentElement;
      if (place) place.style.zIndex = other === box ? '2' : '1';
    }
  }
}

/** Shows tooltips on a map. */
export class TooltipWare extends TooltipWareImpl {
  override add(tooltip: Tooltip, exclusive?: boolean): HTMLElement {
    const { id, layerId, anchor, offset, autoPan } = tooltip;
    const element = this.createContainer(tooltip);
    const overlay = new Overlay({ element, offset, position: anchor && [anchor.x, anchor.y] });
    if (autoPan) panOnceDrawn(overlay, () => this.panTo(overlay));
    super.add(overlay, exclusive);
    const ofLayer = this.container[String(layerId)] ?? [];
    // The same thing is told of anew.
    const earlier = this.IdContainer[id];
    if (earlier && ofLayer.includes(earlier)) this.close([earlier]);
    this.IdContainer[id] = overlay;
    this.container[String(layerId)] = [...ofLayer, overlay];
    this.lastTip = tooltip;
    return element;
  }

  /** Moves the map until a box lies whole beside its place. */
  private panTo(overlay: Overlay) {
    const { style, offsetWidth, offsetHeight } = overlay.getElement()!;
    const [width = 0, height = 0] = this.map.getSize() ?? [];
    // With more than there is room for, the map would never rest where hosts open a box after each move.
    const margin = Math.min(20, (width - offsetWidth) / 2, (height - offsetHeight) / 2);
    const { transform } = style;
    // It has moved inwards already: the map would have nothing left to do.
    style.transform = '';
    overlay.panIntoView({ animation: { duration: 250 }, margin });
    style.transform = transform;
  }
}
