import type { BaseSymbol } from '../symbol';
import { Attributes, keyOf, Library, pictureMarker, simpleKinds, vectorMarker } from './library';
import { readXml } from './load-files';
import { SymbolCreator } from './symbol-creator';

type Create = (from: Attributes) => BaseSymbol | Promise<BaseSymbol>;

/** The elements of a library, in the order in which they are read. */
const elements: Record<string, Create> = {
  ...simpleKinds,

  PictureMarkerSymbol: from => SymbolCreator.createPictureMarkerSymbolAsync(pictureMarker(from)),

  VectorMarkerSymbol: from => SymbolCreator.createVectorMarkerSymbolAsync(vectorMarker(from)),

  Marker3DSymbol: from =>
    SymbolCreator.createMarker3DSymbolAsync({
      heading: from.number('heading'),
      pitch: from.number('pitch'),
      roll: from.number('roll'),
      scale: from.number('scale'),
      silhouetteopacity: from.number('silhouetteopacity'),
      source: from.file(),
    }),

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
export class SymbolTable extends Library {
  /**
   * Reads a library. Symbols without files are there at once, the others when the promise is
   * fulfilled, apart from those whose files can't be loaded.
   */
  load(url: string): Promise<void> {
    // Callers use the symbols without files as soon as this returns.
    const library = readXml(url, 'symbol library');
    const loading: Promise<void>[] = [];
    for (const [name, create] of Object.entries(elements)) {
      for (const element of library.getElementsByTagName(name)) {
        const key = keyOf(element);
        if (!key) continue;
        const symbol = create(new Attributes(element, this.baseUrl));
        if (symbol instanceof Promise) loading.push(this.appendLater(key, symbol));
        else this.append(key, symbol);
      }
    }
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
