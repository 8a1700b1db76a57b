import type { BarcodeDetector as Detector } from 'barcode-detector/ponyfill';

export type Picture = HTMLVideoElement | HTMLCanvasElement;

let detector: Promise<Detector> | undefined;

/** The browser's own detector, or a library that loads at the first scan. */
async function loadDetector(): Promise<Detector> {
  const Native = (globalThis as { BarcodeDetector?: typeof Detector }).BarcodeDetector;
  // On phones without the maker's services the detector is there but reads nothing.
  const formats: readonly string[] =
    (await Native?.getSupportedFormats().catch(() => undefined)) ?? [];
  if (Native && formats.includes('code_128')) return new Native();
  const [{ BarcodeDetector, prepareZXingModule }, { default: address }] = await Promise.all([
    import('barcode-detector/ponyfill'),
    import('zxing-wasm/reader/zxing_reader.wasm?url'),
  ]);
  prepareZXingModule({ overrides: { locateFile: () => new URL(address, document.baseURI).href } });
  return new BarcodeDetector();
}

/** The text of the QR code or barcode nearest to the middle: a device's label often has several. */
export async function readCode(picture: Picture): Promise<string | undefined> {
  detector ??= loadDetector().catch(error => {
    // Tried again at the next look: the network may be back.
    detector = undefined;
    throw error;
  });
  const codes = await (await detector).detect(picture);
  const [width, height] =
    picture instanceof HTMLVideoElement
      ? [picture.videoWidth, picture.videoHeight]
      : [picture.width, picture.height];
  const distance = ({ x, y, width: w, height: h }: DOMRectReadOnly) =>
    Math.hypot(x + w / 2 - width / 2, y + h / 2 - height / 2);
  codes.sort((a, b) => distance(a.boundingBox) - distance(b.boundingBox));
  return codes[0]?.rawValue;
}
