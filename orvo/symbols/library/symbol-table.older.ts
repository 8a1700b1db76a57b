import { PictureMarkerSymbol, VectorMarkerSymbol } from '../markers';
import type { BaseSymbol } from '../symbol';
import { Attributes, keyOf, Library, pictureMarker, simpleKinds, vectorMarker } from './library';
import { readXml } from './load-files';
import { PictureConverter } from './picture-converter';

type Take = (address: string) => void;

/** The operation for each kind of element, in the order in which they are read. */
const readers = {
  MarkerSymbol: 'createMarkerSymbol',
  LineSymbol: 'createLineSymbol',
  FillSymbol: 'createFillSymbol',
  TextSymbol: 'createTextSymbol',
  PictureMarkerSymbol: 'createPictureMarker',
  VectorMarkerSymbol: 'createVectorMarker',
} as const;

type Kind = keyof typeof readers;

/**
 * Symbols by key, as a library file names them. All are there at once; markers have the address of
 * their picture until it is loaded, then the picture as bare Base64 text.
 */
export class SymbolTable extends Library {
  convertImgToBase64(url: string, take: Take) {
    new PictureConverter().convertPngToBase64(url, take);
  }

  convertSvgToBase64(url: string, take: Take) {
    new PictureConverter().convertSvgToBase64NoHeader(url, text =>
      take(`data:image/svg+xml;base64,${text}`),
    );
  }

  loadPictureMarkerSymbolsFromXml(url: string) {
    this.read(url, ['PictureMarkerSymbol']);
  }

  load(url: string) {
    this.read(url, Object.keys(readers) as Kind[]);
  }

  private read(url: string, kinds: Kind[]) {
    const library = readXml(url, 'symbol library');
    for (const kind of kinds) {
      // Each kind has a list of its own.
      for (const element of library.querySelectorAll(`${kind}s ${kind}`)) {
        this[readers[kind]](element);
      }
    }
  }

  createVectorMarker(element: Element) {
    const marker = this.store(element, from => new VectorMarkerSymbol(vectorMarker(from)));
    this.convertSvgToBase64(marker.source!, takePicture(marker));
    return marker;
  }

  createPictureMarker(element: Element) {
    const marker = this.store(element, from => new PictureMarkerSymbol(pictureMarker(from)));
    this.convertImgToBase64(marker.source!, takePicture(marker));
    return marker;
  }

  createMarkerSymbol(element: Element) {
    return this.store(element, simpleKinds.MarkerSymbol);
  }

  createLineSymbol(element: Element) {
    return this.store(element, simpleKinds.LineSymbol);
  }

  createFillSymbol(element: Element) {
    return this.store(element, simpleKinds.FillSymbol);
  }

  createTextSymbol(element: Element) {
    return this.store(element, simpleKinds.TextSymbol);
  }

  private store<Made extends BaseSymbol>(element: Element, create: (from: Attributes) => Made) {
    const symbol = create(new Attributes(element, this.baseUrl));
    const key = keyOf(element);
    if (key) this.append(key, symbol);
    return symbol;
  }
}

const takePicture =
  (marker: PictureMarkerSymbol | VectorMarkerSymbol): Take =>
  address => {
    marker.source = address.slice(address.indexOf(',') + 1);
  };
