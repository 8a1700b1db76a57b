/** Reads numbers one after another. What lies past the end reads as `NaN`, and ends the reading. */
export class ByteReader {
  private readonly view: DataView;
  private readonly littleEndian: boolean;
  private position = 0;

  constructor(view: DataView, littleEndian: boolean) {
    this.view = view;
    this.littleEndian = littleEndian;
  }

  /** Whether something lay past the end. */
  get isOver(): boolean {
    return this.position > this.view.byteLength;
  }

  byte(): number {
    const start = this.take(1);
    return this.isOver ? Number.NaN : this.view.getInt8(start);
  }

  /** An unsigned whole number of 32 bits. */
  count(): number {
    const start = this.take(4);
    return this.isOver ? Number.NaN : this.view.getUint32(start, this.littleEndian);
  }

  /** A float of 64 bits. */
  number(): number {
    const start = this.take(8);
    return this.isOver ? Number.NaN : this.view.getFloat64(start, this.littleEndian);
  }

  /** Passes over so many bytes; answers where they begin. */
  take(size: number): number {
    const start = this.position;
    this.position += size;
    return start;
  }

  /** Ends the reading here. */
  end(): void {
    this.position = Number.POSITIVE_INFINITY;
  }
}
