import MapBrowserEvent from 'ol/MapBrowserEvent';
import Overlay from 'ol/Overlay';
import type { SdkMap } from '../map/map';
import type { PageLayout } from '../map/page-layout';
import type { Graphic } from './graphic';
import { IPatternLayer } from './interfaces';

/** What stands on a map sheet beside the map, such as its title or a north arrow. */
interface Pattern {
  id: string | number;
  /** Where its middle lies on the map. */
  x: number;
  y: number;
  toHtml(): string | undefined;
  /** The layer keeps what shows the pattern here. */
  tag?: unknown;
}

/**
 * Shows patterns as page elements over the map. The map hears of the pointer on them, and tools ask
 * `hitTest` which one is meant. The layer needs its map from the start, and isn't added to it.
 */
export class PatternLayer extends IPatternLayer {
  patterns: Pattern[] = [];
  /** The one that is pressed. */
  pattern: Pattern | null = null;
  map: SdkMap | PageLayout | null;

  constructor(
    options: ConstructorParameters<typeof IPatternLayer>[0] & {
      map?: SdkMap | PageLayout;
    } = {},
  ) {
    super(options);
    this.map = options.map ?? null;
  }

  add(pattern?: Pattern | null) {
    if (!pattern) return;
    const overlay = new Overlay({
      positioning: 'center-center',
      element: this.createElement(pattern),
    });
    pattern.tag = overlay;
    this.patterns.push(pattern);
    this.map?.map.addOverlay(overlay);
    overlay.setPosition([pattern.x, pattern.y]);
  }

  /**
   * Moves a pattern to its place.
   * @param rebuild whether its content has changed, too
   */
  update(pattern?: Pattern | null, rebuild?: boolean) {
    const overlay = pattern && (this.find(pattern.id)?.tag as Overlay | undefined);
    if (!overlay) return;
    overlay.setPosition([pattern.x, pattern.y]);
    if (rebuild) overlay.setElement(this.createElement(pattern));
  }

  remove(pattern?: Pattern | null) {
    const held = pattern && this.find(pattern.id);
    if (!held) return;
    this.map?.map.removeOverlay(held.tag as Overlay);
    this.patterns.splice(this.patterns.indexOf(held), 1);
  }

  override clear() {
    while (this.patterns[0]) this.remove(this.patterns[0]);
  }

  /** A number and its text are the same: the page only knows texts. */
  find(id: string | number): Pattern | undefined {
    return this.patterns.find(pattern => String(pattern.id) === String(id));
  }

  getCount(): number {
    return this.patterns.length;
  }

  get(index: number): Pattern | undefined {
    return this.patterns[index];
  }

  /** The pattern that is pressed, wherever the pointer is; no graphic as on other layers. */
  override hitTest(_x?: number, _y?: number) {
    return this.pattern as (Pattern & Graphic) | null;
  }

  createElement(pattern: Pattern): HTMLElement {
    const element = document.createElement('div');
    Object.assign(element.style, { display: 'block', zIndex: 2 });
    const content = document.createElement('div');
    // A finger drags the pattern, not the page.
    content.style.touchAction = 'none';
    content.className = 'popup-content';
    content.id = String(pattern.id);
    content.innerHTML = pattern.toHtml() ?? '';
    content.addEventListener('pointerdown', event => {
      this.onMouseDown(event);
      // A quick drag leaves the pattern behind, which must hear of its end.
      content.setPointerCapture(event.pointerId);
    });
    for (const end of ['pointerup', 'pointercancel'] as const) {
      content.addEventListener(end, event => this.onMouseUp(event));
    }
    content.addEventListener('dblclick', event => this.onDbClick(event));
    // Else the menu would come to a finger that holds the pattern, and end the drag.
    content.addEventListener('contextmenu', event => this.map?.tool && event.preventDefault());
    element.append(content);
    return element;
  }

  onMouseDown(event: MouseEvent) {
    if (!this.press(event)) return;
    this.map?.onMouseDown(this.onMap(event));
  }

  /** The engine keeps only the beginning of a press from the map, not its end. */
  onMouseUp(event: MouseEvent) {
    if (this.press(event)) this.pattern = null;
  }

  onDbClick(event: MouseEvent) {
    if (!this.press(event)) return;
    this.map?.onDblclick(this.onMap(event));
    this.pattern = null;
  }

  private press({ currentTarget }: MouseEvent) {
    const pattern = this.find((currentTarget as HTMLElement).id);
    if (pattern) this.pattern = pattern;
    return pattern;
  }

  private onMap(event: MouseEvent) {
    return new MapBrowserEvent(event.type, this.map!.map, event as PointerEvent);
  }
}
