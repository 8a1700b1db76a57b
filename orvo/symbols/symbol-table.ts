/*
 * Builds a table of symbols from an XML library. `load` walks the kinds in `elements`, wraps each
 * keyed element in `Attributes` and passes that to the kind's function, which hands the values to
 * `SymbolCreator`. Finished symbols are in the table before `load` returns; promised ones follow
 * through `appendLater`. Set `baseUrl` before calling `load`, since it is joined to the markers'
 * sources as their elements are read.
 */
import { own, record } from '../core/record';
import { Color } from './color';
import { readXml } from './load-files';
import { markerStyles } from './markers';
import type { BaseSymbol } from './symbol';
import { SymbolCreator } from './symbol-creator';

/** Reads the attributes of an element. What is missing or no number leaves the symbol's default. */
class Attributes {
  constructor(
    private readonly element: Element,
    /** Stands before the addresses of markers' files. */
    private readonly baseUrl: string,
  ) {}

  text(name: string): string | undefined {
    // An attribute that is missing and one that is empty both become undefined, so that `??` and
    // the checks below treat them alike.
    return this.element.getAttribute(name) || undefined;
  }

  number(name: string): number | undefined {
    // `parseFloat` takes a leading number and drops the rest, so "12px" gives 12; empty text gives
    // NaN and so undefined.
    const value = Number.parseFloat(this.text(name) ?? '');
    return Number.isNaN(value) ? undefined : value;
  }

  integer(name: string): number | undefined {
    const value = this.number(name);
    // Undefined and 0 pass through as they are; fractions are cut towards zero, so 2.9 gives 2 and
    // -2.9 gives -2.
    return value && Math.trunc(value);
  }

  color(name: string): Color | undefined {
    const text = this.text(name);
    return text ? Color.fromHex(text) : undefined;
  }

  file(): string {
    return this.baseUrl + (this.text('source') ?? '');
  }
}

/**
 * Offsets aren't among these, because picture markers take them as whole numbers and vector
 * markers with their fractions, such as 0.5.
 */
const picture = (from: Attributes) => ({
  width: from.integer('width'),
  height: from.integer('height'),
  source: from.file(),
  opacity: from.number('opacity'),
  rotation: from.number('rotation'),
});

type Create = (from: Attributes) => BaseSymbol | Promise<BaseSymbol>;

/** The elements of a library, in the order in which they are read. */
const elements: Record<string, Create> = {
  MarkerSymbol: from =>
    SymbolCreator.createSimpleMarkerSymbol({
      fillColor: from.color('Color'),
      size: from.integer('Size'),
      points: from.integer('Points'),
      radius1: from.number('Radius1'),
      radius2: from.number('Radius2'),
      angle: from.number('Angle'),
      style: markerStyles[from.integer('Style') ?? 0],
    }),

  LineSymbol: from =>
    SymbolCreator.createSimpleLineSymbol({
      width: from.integer('Width'),
      color: from.color('Color'),
      style: from.integer('Style'),
    }),

  // An opacity of 0 in the library is kept; 0.6 stands in just for a missing or unreadable one.
  FillSymbol: from =>
    SymbolCreator.createSimpleFillSymbol({
      borderColor: from.color('BorderColor'),
      borderThickness: from.integer('Thickness'),
      style: from.integer('Style'),
      fillColor: from.color('FillColor'),
      opacity: from.number('Opacity') ?? 0.6,
    }),

  TextSymbol: from =>
    SymbolCreator.createTextSymbol({
      text: from.text('Text') ?? 'Text',
      fontFamilyName: from.text('FontFamilyName') ?? '宋体',
      fontSize: from.integer('FontSize') ?? 25,
      foreground: from.color('Foreground'),
      offsetX: from.integer('OffSetX') ?? 0,
      offsetY: from.integer('OffSetY') ?? 0,
    }),

  PictureMarkerSymbol: from =>
    SymbolCreator.createPictureMarkerSymbolAsync({
      ...picture(from),
      offsetX: from.integer('offsetX'),
      offsetY: from.integer('offsetY'),
    }),

  VectorMarkerSymbol: from =>
    SymbolCreator.createVectorMarkerSymbolAsync({
      ...picture(from),
      offsetX: from.number('offsetX'),
      offsetY: from.number('offsetY'),
    }),

  Marker3DSymbol: from =>
    SymbolCreator.createMarker3DSymbolAsync({
      heading: from.number('heading'),
      pitch: from.number('pitch'),
      roll: from.number('roll'),
      scale: from.number('scale'),
      silhouetteopacity: from.number('silhouetteopacity'),
      source: from.file(),
    }),

  // The source goes on as written, without `baseUrl`, unlike the markers' files.
  TextureFillSymbol: from =>
    SymbolCreator.createTextureFillSymbolAsync({
      source: from.text('source'),
      borderColor: from.color('BorderColor'),
      borderThickness: from.number('Thickness'),
      opacity: from.number('opacity'),
    }),

  TextureLineSymbol: from =>
    SymbolCreator.createTextureLineSymbolAsync({
      source: from.text('source'),
      width: from.number('Width'),
      opacity: from.number('opacity'),
    }),

  WaterSymbol: from =>
    SymbolCreator.createWaterSymbol({
      frequency: from.number('frequency'),
      animationSpeed: from.number('animationSpeed'),
      amplitude: from.number('amplitude'),
    }),

  VideoSymbol: from => SymbolCreator.createVideoSymbol({ url: from.text('url') }),

  RippleSymbol: from =>
    SymbolCreator.createRippleSymbolAsync({
      waveWidth: from.integer('waveWidth'),
      flowDirection: from.number('flowDirection'),
      flowSpeed: from.number('flowSpeed'),
      waterColor: from.color('waterColor'),
      source: from.text('source'),
    }),

  ParticleImage: from => SymbolCreator.createPictureMarkerSymbolAsync({ source: from.file() }),
};

/** Symbols by key, as a library file names them. */
export class SymbolTable extends record({
  /** Stands before the addresses of markers' files. */
  baseUrl: '',
  symbols: own((): Record<string, BaseSymbol> => Object.create(null)),
}) {
  append(key: string, symbol: BaseSymbol) {
    this.symbols[key] = symbol;
  }

  /**
   * The default table has no prototype, so a key such as `toString` finds nothing unless it was
   * added.
   */
  find(key: string): BaseSymbol | undefined {
    return this.symbols[key];
  }

  /**
   * Reads a library. Symbols without files are there at once, the others when the promise is
   * fulfilled, apart from those whose files can't be loaded.
   */
  load(url: string): Promise<void> {
    // Callers use the symbols without files as soon as this returns.
    const library = readXml(url, 'symbol library');
    const loading: Promise<void>[] = [];
    // Kinds are read in the order of `elements`, not of the document: if a `LineSymbol` and a
    // `FillSymbol` share a key, the latter stays, being added later.
    for (const [name, create] of Object.entries(elements)) {
      for (const element of library.getElementsByTagName(name)) {
        const key = element.getAttribute('Key') || element.getAttribute('key');
        if (!key) continue;
        const symbol = create(new Attributes(element, this.baseUrl));
        // A promised symbol is added once it is fulfilled, after this loop, so it replaces one of
        // the same key that was added at once.
        if (symbol instanceof Promise) loading.push(this.appendLater(key, symbol));
        else this.append(key, symbol);
      }
    }
    // `appendLater` catches a failed file, so one failure neither rejects this promise nor holds
    // back the other symbols.
    return Promise.all(loading).then(() => {});
  }

  private async appendLater(key: string, symbol: Promise<BaseSymbol>) {
    try {
      this.append(key, await symbol);
    } catch (error) {
      console.warn(`The symbol "${key}" is left out:`, error);
    }
  }
}
