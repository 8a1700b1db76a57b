/** Reads numbers one after another. What lies past the end reads as `NaN`, and ends the reading. */
export class ByteReader {
  private readonly view: DataView;
  private readonly littleEndian: boolean;
  private readonly length: number;
  private position = 0;
  /** Whether something lay past the end. */
  isOver = false;
  /** How many records are being read, one within another. */
  depth = 0;

  constructor(view: DataView, littleEndian: boolean) {
    this.view = view;
    this.littleEndian = littleEndian;
    this.length = view.byteLength;
  }

  byte(): number {
    return this.skip(1) ? this.view.getInt8(this.position - 1) : Number.NaN;
  }

  /**
   * Whether a record of a type follows, which isn't read yet. No coordinate on earth begins with the
   * same bytes.
   */
  isHeadNext(type: number): boolean {
    const { position, view, littleEndian } = this;
    return (
      position + 5 <= this.length &&
      view.getInt8(position) === Number(littleEndian) &&
      view.getUint32(position + 1, littleEndian) === type
    );
  }

  /** An unsigned whole number of 32 bits. */
  count(): number {
    return this.skip(4) ? this.view.getUint32(this.position - 4, this.littleEndian) : Number.NaN;
  }

  /** A float of 64 bits; past the end, what is given for it. */
  number(otherwise = Number.NaN): number {
    return this.skip(8) ? this.view.getFloat64(this.position - 8, this.littleEndian) : otherwise;
  }

  /** Passes over so many bytes; false, and the end of the reading, when there are fewer. */
  skip(size: number): boolean {
    this.position += size;
    if (this.position > this.length) this.isOver = true;
    return !this.isOver;
  }

  /** Ends the reading here. */
  end(): void {
    this.isOver = true;
  }
}
