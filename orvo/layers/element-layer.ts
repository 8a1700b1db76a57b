import type { Element } from '../elements/element';
import type { ElementBase } from '../elements/element-base';
import { groupOf, withMembers } from '../elements/kinds';
import type { Entity } from '../features/entities/entity';
import type { GElement } from '../features/entities/g-element';
import type { GEntityCollection } from '../features/entities/g-entity-collection';
import { SymbolConvertor } from '../symbols/styles/symbol-convertor';
import { AddElement } from './drawing/add-element';
import { dress } from './drawing/drawn-feature';
import { OutlineConvertor } from './drawing/outline-convertor';
import { RemoveElement } from './drawing/remove-element';
import { SelectEditElement } from './drawing/select-edit-element';
import { SelectElement } from './drawing/select-element';
import { STEP } from './drawing/stacking';
import { UnselectEditElement } from './drawing/unselect-edit-element';
import { UpdateElement } from './drawing/update-element';
import type { Graphic } from './graphic';
import { IElementLayer } from './interfaces';
import { relaysPointer } from './pointer-relay';
import { type VectorLayerOptions, vectorBacked } from './vector-backed';

export type ElementLayerOptions = ConstructorParameters<typeof IElementLayer>[0] &
  VectorLayerOptions & {
    /**
     * Whether elements with the same symbol share one style. That is faster; but a symbol that
     * changes keeps its look, and such elements move through the drawing order together.
     */
    cache?: boolean;
  };

/** What the list holds: elements, and entities that are shown by one. */
type Entry = ElementBase | Entity;

/** Draws elements. Listeners of the pointer get the element that it meets. */
export class ElementLayer extends relaysPointer(vectorBacked(IElementLayer, 'Element')) {
  /** In the order of addition. */
  elements: Entry[] = [];
  addElement: AddElement;
  removeElement: RemoveElement;
  updateElement: UpdateElement;
  updateSymbol: UpdateElement;
  selectEditElement: SelectEditElement;
  selectElement: SelectElement;
  unSelectEditElement: UnselectEditElement;
  /** The element that is drawn for each entry. An entity's element is found by itself, too. */
  private readonly drawn = new Map<object, ElementBase>();

  constructor(options: ElementLayerOptions = {}) {
    super(options);
    const convertors = {
      symbolConvertor: new SymbolConvertor({ cache: options.cache }),
      geometryConvertor: new OutlineConvertor(),
    };
    const onCanvas = { canvas: this, ...convertors };
    this.addElement = new AddElement({ canvas: this.source, index: this.index, ...convertors });
    this.removeElement = new RemoveElement({ canvas: this, source: this.source });
    this.updateElement = new UpdateElement({ ...onCanvas, updateGeo: true });
    this.updateSymbol = new UpdateElement(onCanvas);
    this.selectEditElement = new SelectEditElement(onCanvas);
    this.selectElement = new SelectElement(onCanvas);
    this.unSelectEditElement = new UnselectEditElement(onCanvas);
    this.showAsAsked();
  }

  add(element?: ElementBase | null) {
    if (this.enter(element, element)) this.addElement.add(element);
  }

  /**
   * Draws many at once, each above the one before.
   * @param single whether all are plain elements
   */
  addElements(list?: ElementBase[] | null, single?: boolean) {
    const added = list?.filter(element => this.enter(element, element));
    this.addElement.addElements(added, single);
  }

  /** Lists an entity, and draws its element. */
  addGElement(entity?: GElement | null) {
    const element = entity?.getElement() as ElementBase | null | undefined;
    if (this.enter(entity, element)) this.addElement.add(element);
  }

  /** The same for many at once; see `addElements`. */
  addElementCollection(collection?: GEntityCollection | null, single?: boolean) {
    const column = collection?.getIdentityIndex() ?? -1;
    const added = collection?.entities.flatMap(entity => {
      const element = entity?.getPropertyByIndex(column)?.getValue() as ElementBase | null;
      return this.enter(entity, element) && element ? [element] : [];
    });
    this.addElement.addElements(added, single);
  }

  /** @returns whether there is an entry, and a new one */
  protected enter(entry?: Entry | null, element?: ElementBase | null): boolean {
    if (!entry || this.drawn.has(entry)) return false;
    this.drawn.set(entry, element ?? (entry as ElementBase));
    if (element) this.drawn.set(element, element);
    this.index.enlist(this.elements, entry, other => withMembers(this.drawn.get(other)!));
    return true;
  }

  /** Whether it has an entry of its own. */
  lists(item: object): boolean {
    return this.drawn.has(item);
  }

  /**
   * What the layer lists of an element: itself, or else the group that it is in. An element that isn't
   * on the layer stands for itself.
   */
  entryOf(element: ElementBase): ElementBase {
    let entry: ElementBase | undefined = element;
    while (entry && !this.lists(entry)) entry = groupOf(entry);
    return entry ?? element;
  }

  /**
   * The element that is drawn for what a caller names, which may be a member of a group; none when the
   * layer doesn't hold it.
   */
  private held(item?: object): ElementBase | undefined {
    const isHeld = item && this.drawn.has(this.entryOf(item as ElementBase));
    return isHeld ? (this.drawn.get(item) ?? (item as ElementBase)) : undefined;
  }

  /** Takes an entity, and the element of one, too. */
  remove(item: Entry) {
    const element = this.drawn.get(item);
    if (!element) return;
    const [entry] = this.elements.splice(this.findIndex(item), 1);
    this.drawn.delete(entry as Entry);
    this.drawn.delete(element);
    this.takeOff(element);
    element.unReset?.();
  }

  /** Shows or hides an element, which stays on the layer. */
  showElement(item: Entry, show: boolean) {
    const element = this.held(item);
    if (!element) return;
    const isShown = !!this.lookup(element);
    if (show && !isShown) this.addElement.add(element);
    if (!show && isShown) this.takeOff(element);
  }

  /** It may come back. */
  private takeOff(element: ElementBase) {
    for (const part of withMembers(element)) this.index.keep(part, this.lookup(part));
    this.removeElement.remove(element);
  }

  /** Draws an element anew. Of one whose symbol alone has changed, the shape may stay. */
  update(item: Entry, symbolOnly?: boolean) {
    (symbolOnly ? this.updateSymbol : this.updateElement).update(this.held(item));
  }

  getCount(): number {
    return this.elements.length;
  }

  get(index: number): Entry | undefined {
    return this.elements[index];
  }

  find(id: unknown): Entry | undefined {
    return this.elements.find(entry => (entry as ElementBase).id === id);
  }

  contains(id: unknown): boolean {
    return this.find(id) !== undefined;
  }

  /** The place in the list, or -1. */
  findIndex(item: object): number {
    const place = this.elements.indexOf(item as Entry);
    if (place >= 0 || !this.drawn.has(item)) return place;
    return this.elements.findIndex(entry => this.drawn.get(entry) === item);
  }

  /** @param fast whether the engine tells nobody of the single features */
  override clear(fast = false) {
    this.source.clear(fast);
    for (const element of this.drawn.values()) element.unReset?.();
    this.drawn.clear();
    this.elements.length = 0;
  }

  override select(graphic?: Graphic) {
    const element = this.held(graphic?.element);
    if (element) this.selectElement.select(element);
  }

  override unSelect(graphic?: Graphic) {
    const element = this.held(graphic?.element);
    if (element) this.selectElement.unSelect(element);
  }

  /** Shows the handles by which tools edit an element. */
  selectEdit(graphic?: Graphic) {
    if (graphic?.element) this.selectEditElement.selectEdit(graphic.element as ElementBase);
  }

  unSelectEdit(graphic?: Graphic) {
    if (graphic?.element) this.unSelectEditElement.unSelect(graphic.element as ElementBase);
  }

  /** A group goes as a whole, whichever member is named. */
  bringTop(element: ElementBase) {
    for (const part of withMembers(this.entryOf(element))) {
      this.restack(part, () => (this.addElement.maxZIndex += STEP));
    }
  }

  sendBottom(element: ElementBase) {
    for (const part of withMembers(this.entryOf(element)).reverse()) {
      this.restack(part, () => (this.addElement.minZIndex -= STEP));
    }
  }

  /** Only members have a place in the drawing order, not the group itself. */
  private restack(element: ElementBase, next: () => number) {
    const feature = this.lookup(element);
    if (!feature?.getStyle()) return;
    dress(feature, (element as Element).symbol, this.addElement.symbolConvertor, next());
  }
}
