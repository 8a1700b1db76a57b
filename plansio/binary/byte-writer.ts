/** Writes numbers one after another into a buffer that grows. */
export class ByteWriter {
  private readonly littleEndian: boolean;
  private view = new DataView(new ArrayBuffer(256));
  private length = 0;

  constructor(littleEndian: boolean) {
    this.littleEndian = littleEndian;
  }

  byte(value: number): void {
    this.view.setInt8(this.take(1), value);
  }

  /** An unsigned whole number of 32 bits. */
  count(value: number): void {
    this.view.setUint32(this.take(4), value, this.littleEndian);
  }

  /** A float of 64 bits. */
  number(value: number): void {
    this.view.setFloat64(this.take(8), value, this.littleEndian);
  }

  /** Makes room for so many bytes, and answers where it begins. */
  private take(size: number): number {
    const start = this.length;
    this.length += size;
    if (this.length > this.view.byteLength) {
      const larger = new Uint8Array(2 * this.view.byteLength);
      larger.set(new Uint8Array(this.view.buffer));
      this.view = new DataView(larger.buffer);
    }
    return start;
  }

  /** The bytes written so far, in a buffer of just their length. */
  bytes(): DataView {
    return new DataView(this.view.buffer.slice(0, this.length));
  }
}
