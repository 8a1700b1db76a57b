import { ListIterator } from '../frame/list-iterator.ts';
import { HasInterface, MarkInterface } from '../frame/marks.ts';
import type { Extent } from './extent.ts';
import { Geometry } from './geometry.ts';
import { IIterable, interfaces } from './interfaces.ts';
import type { Kind } from './kinds.ts';

export type CollectionKind = Kind & Required<Pick<Kind, 'accepts'>>;

/** An ordered list of geometries. Items that the kind doesn't accept are dropped silently. */
export abstract class GeometryCollection<Item extends Geometry = Geometry> extends Geometry {
  protected items: Item[] = [];

  abstract override get kind(): CollectionKind;

  protected override parts(): Item[] {
    return this.items;
  }

  definition(): readonly Item[] {
    return this.items;
  }

  /** Empty items count. */
  getIsEmpty(): boolean {
    return this.items.length === 0;
  }

  override Empty(): void {
    super.Empty();
    this.Clear();
  }

  extend(extent: Extent): void {
    for (const item of this.items) if (!item.getIsEmpty()) item.extend(extent);
  }

  getCount(): number {
    return this.items.length;
  }

  /** A copy of the item list. */
  getItems(): Item[] {
    return [...this.items];
  }

  /** Undefined beyond the end. */
  get(index: number): Item | undefined {
    return this.items[index];
  }

  set(index: number, geometry: Geometry | null): void {
    this.put(index, 1, geometry);
  }

  /** Position of that very object, -1 when it is no item. */
  IndexOf(geometry: Geometry): number {
    return this.items.indexOf(geometry as Item);
  }

  Add(geometry: Geometry | null): void {
    this.put(this.items.length, 0, geometry);
  }

  Insert(index: number, geometry: Geometry | null): void {
    this.put(index, 0, geometry);
  }

  private put(index: number, replaced: number, geometry: Geometry | null): void {
    if (index < 0 || !geometry || this.GeometryFilter(geometry)) return;
    // Most items come at the end, thousands of them.
    if (index >= this.items.length) this.items.push(geometry as Item);
    else this.items.splice(index, replaced, geometry as Item);
    this.GeometryProcess(geometry);
  }

  /** True refuses the geometry. */
  GeometryFilter(geometry: Geometry | null): boolean {
    for (const mark of this.kind.accepts) if (HasInterface(geometry, mark)) return false;
    return true;
  }

  /** Brings an accepted item into the collection's reference, or adopts the item's. */
  GeometryProcess(geometry: Geometry): void {
    if (this.reference) geometry.Project(this.reference);
    else this.reference = geometry.getSpatialReference();
  }

  /** The -1 of `IndexOf` removes nothing. */
  RemoveAt(index: number): void {
    if (index >= 0) this.items.splice(index, 1);
  }

  Clear(): void {
    this.items.length = 0;
  }

  /** Reverses the order of the items, also inside items that are collections. */
  Reverse(): void {
    this.items.reverse();
    for (const item of this.items) {
      if (HasInterface(item, interfaces.IGeometryCollection)) item.Reverse();
    }
  }

  iterator(): ListIterator<Item> {
    return new ListIterator(this.items);
  }

  forEach(visit: (item: Item) => void): void {
    for (const item of this.items) visit(item);
  }

  /** The cached envelope, not measured when there is none. */
  _getBoundingBox() {
    return this.envelope;
  }

  _setBoundingBox(box: typeof this.envelope): void {
    this.envelope = box;
  }

  /** What a copy begins as. */
  protected blank(): this {
    return new (this.constructor as new () => this)();
  }

  Clone(): this {
    const copy = this.copyCommonTo(this.blank());
    for (const item of this.items) copy.Add(item.Clone());
    return copy;
  }
}

MarkInterface(GeometryCollection.prototype, IIterable, interfaces.IGeometryCollection);
