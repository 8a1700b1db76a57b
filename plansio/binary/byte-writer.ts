/** Every record is written here first, and copied when its length is known. */
let draft = new DataView(new ArrayBuffer(1024));

/** Writes numbers one after another. One writer is at work at a time. */
export class ByteWriter {
  private readonly littleEndian: boolean;
  private length = 0;

  constructor(littleEndian: boolean) {
    this.littleEndian = littleEndian;
  }

  byte(value: number): void {
    const start = this.take(1);
    draft.setInt8(start, value);
  }

  /** An unsigned whole number of 32 bits. */
  count(value: number): void {
    const start = this.take(4);
    draft.setUint32(start, value, this.littleEndian);
  }

  /** A float of 64 bits. */
  number(value: number): void {
    const start = this.take(8);
    draft.setFloat64(start, value, this.littleEndian);
  }

  /** Two floats, written in one go because most of what is written are places. */
  place(x: number, y: number): void {
    const start = this.take(16);
    draft.setFloat64(start, x, this.littleEndian);
    draft.setFloat64(start + 8, y, this.littleEndian);
  }

  /** Makes room for so many bytes; answers where it begins. */
  private take(size: number): number {
    const start = this.length;
    this.length += size;
    if (this.length > draft.byteLength) {
      const larger = new Uint8Array(2 * this.length);
      larger.set(new Uint8Array(draft.buffer));
      draft = new DataView(larger.buffer);
    }
    return start;
  }

  /** The bytes written so far, in a buffer of just their length. */
  bytes(): DataView {
    return new DataView(draft.buffer.slice(0, this.length));
  }
}
