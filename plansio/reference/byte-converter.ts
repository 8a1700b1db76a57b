import { enumeration } from '../frame/enumeration.ts';

/** The order of the bytes of a number: the greatest first, or the least first. */
export const ByteOrderStyle = enumeration({ eXDR: 0, eNDR: 1 });

export const ByteConverter = {
  /** One new buffer with the bytes of every view, in order; what is no view is skipped. */
  BytesMerge(sources: readonly unknown[]): DataView {
    const views = sources.filter(source => ArrayBuffer.isView(source));
    const merged = new Uint8Array(views.reduce((length, view) => length + view.byteLength, 0));
    let position = 0;
    for (const view of views) {
      merged.set(new Uint8Array(view.buffer, view.byteOffset, view.byteLength), position);
      position += view.byteLength;
    }
    return new DataView(merged.buffer);
  },
};
