/** Walks a collection's own item list, so it sees what is added behind its position. */
export class ListIterator<Item> {
  private position = 0;

  constructor(private readonly items: readonly Item[]) {}

  hasNext(): boolean {
    return this.position < this.items.length;
  }

  /** The next item; undefined when none follows. */
  next(): Item | undefined {
    return this.items[this.position++];
  }
}
