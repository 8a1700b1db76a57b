/*
 * Turns the elements of a symbol file into symbols and keeps them by key. `Attributes` wraps one
 * element and reads its values, and the functions for each kind of element map those values to the
 * fields of a symbol. Kinds that need no file become finished symbols, while picture and vector
 * markers yield only options that hold the file's address.
 */
import { own, record } from '../../core/record';
import { Color } from '../color';
import { SimpleFillSymbol } from '../fills';
import { SimpleLineSymbol } from '../lines';
import { markerStyles, SimpleMarkerSymbol, TextSymbol } from '../markers';
import type { BaseSymbol } from '../symbol';

/** Reads the attributes of an element. What is missing or no number leaves the symbol's default. */
export class Attributes {
  constructor(
    private readonly element: Element,
    /** Stands before the addresses of markers' files. */
    private readonly baseUrl: string,
  ) {}

  text(name: string): string | undefined {
    // An empty attribute counts as missing, so it can't displace a default.
    return this.element.getAttribute(name) || undefined;
  }

  number(name: string): number | undefined {
    // `parseFloat` takes the number at the start: '12px' gives 12, while 'wide' gives NaN and so
    // undefined.
    const value = Number.parseFloat(this.text(name) ?? '');
    return Number.isNaN(value) ? undefined : value;
  }

  integer(name: string): number | undefined {
    const value = this.number(name);
    // Cuts towards zero, so 2.9 gives 2 and -2.9 gives -2. Undefined and 0 pass through as they
    // are.
    return value && Math.trunc(value);
  }

  color(name: string): Color | undefined {
    const text = this.text(name);
    // `fromHex` makes opaque black of a missing text, which would hide the symbol's own default
    // colour.
    return text ? Color.fromHex(text) : undefined;
  }

  file(): string {
    // No slash is put between the two, so `baseUrl` has to bring its own.
    return this.baseUrl + (this.text('source') ?? '');
  }
}

export const keyOf = (element: Element) =>
  element.getAttribute('Key') || element.getAttribute('key') || undefined;

/** The elements whose symbols need no file. */
export const simpleKinds = {
  // `Style` is a place in the list of marker styles. A missing one means place 0, and a place
  // beyond the list gives a circle.
  MarkerSymbol: (from: Attributes) =>
    new SimpleMarkerSymbol({
      fillColor: from.color('Color'),
      size: from.integer('Size'),
      points: from.integer('Points'),
      radius1: from.number('Radius1'),
      radius2: from.number('Radius2'),
      angle: from.number('Angle'),
      style: markerStyles[from.integer('Style') ?? 0] ?? 'circle',
    }),

  LineSymbol: (from: Attributes) =>
    new SimpleLineSymbol({
      width: from.integer('Width'),
      color: from.color('Color'),
      style: from.integer('Style'),
    }),

  // An opacity of 0 is kept; only a missing or unreadable one becomes 0.6.
  FillSymbol: (from: Attributes) =>
    new SimpleFillSymbol({
      borderColor: from.color('BorderColor'),
      borderThickness: from.integer('Thickness'),
      style: from.integer('Style'),
      fillColor: from.color('FillColor'),
      opacity: from.number('Opacity') ?? 0.6,
    }),

  TextSymbol: (from: Attributes) =>
    new TextSymbol({
      text: from.text('Text') ?? 'Text',
      fontFamilyName: from.text('FontFamilyName') ?? '宋体',
      fontSize: from.integer('FontSize') ?? 25,
      foreground: from.color('Foreground'),
      offsetX: from.integer('OffSetX') ?? 0,
      offsetY: from.integer('OffSetY') ?? 0,
    }),
};

/**
 * These attributes begin with a small letter, unlike those of the simple kinds, and names in XML
 * are case-sensitive.
 */
const picture = (from: Attributes) => ({
  width: from.integer('width'),
  height: from.integer('height'),
  source: from.file(),
  opacity: from.number('opacity'),
  rotation: from.number('rotation'),
});

/** The options of a picture marker, with the address of its file. */
export const pictureMarker = (from: Attributes) => ({
  ...picture(from),
  offsetX: from.integer('offsetX'),
  offsetY: from.integer('offsetY'),
});

/** The same for a vector marker, whose offsets are fractions. */
export const vectorMarker = (from: Attributes) => ({
  ...picture(from),
  offsetX: from.number('offsetX'),
  offsetY: from.number('offsetY'),
});

/** Symbols by key. */
export class Library extends record({
  /** Stands before the addresses of markers' files. */
  baseUrl: '',
  symbols: own((): Record<string, BaseSymbol> => Object.create(null)),
}) {
  /**
   * A key that is used again replaces the earlier symbol.
   */
  append(key: string, symbol: BaseSymbol) {
    this.symbols[key] = symbol;
  }

  find(key: string): BaseSymbol | undefined {
    // The record has no prototype, so a key like 'constructor' finds nothing unless it was added.
    return this.symbols[key];
  }
}
