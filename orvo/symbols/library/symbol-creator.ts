/*
 * Turns options into symbols in two ways. Kinds that need no loading here are built by `atOnce` or
 * `promised`; the others await a loader and write its result back into the options object they
 * were given, so the caller's object changes. A failed load rejects before that write: the options
 * stay as they were and no symbol is made.
 */
import type { Class, OptionsOf } from '../../core/sdk-object';
import {
  RippleSymbol,
  SimpleFillSymbol,
  TextureFillSymbol,
  VideoSymbol,
  WaterSymbol,
} from '../fills';
import { SimpleLineSymbol, TextureLineSymbol } from '../lines';
import {
  Marker3DSymbol,
  PictureMarkerSymbol,
  SimpleMarkerSymbol,
  TextSymbol,
  VectorMarkerSymbol,
} from '../markers';
import { Texture } from '../texture';
import { fileData, loadPicture, pictureData } from './load-files';

/**
 * Types without a `q` weigh 1, so a server that can choose takes one of the first three, then
 * `model/gltf+json` at 0.8, plain JSON at 0.2 and anything else at 0.01.
 */
const modelTypes =
  'model/vnd.gltf.binary,model/vnd.gltf+json,model/gltf.binary,model/gltf+json;q=0.8,' +
  'application/json;q=0.2,*/*;q=0.01';

const atOnce =
  /* @__NO_SIDE_EFFECTS__ */
    <Kind extends Class>(Kind: Kind) =>
    (options?: OptionsOf<Kind>) =>
      new Kind(options as never) as InstanceType<Kind>;

/**
 * An error from the constructor becomes a rejected promise here, where `atOnce` throws it straight
 * at the caller.
 */
const promised =
  /* @__NO_SIDE_EFFECTS__ */
    <Kind extends Class>(Kind: Kind) =>
    async (options?: OptionsOf<Kind>) =>
      new Kind(options as never) as InstanceType<Kind>;

/** The address of a picture, and what a symbol has besides. */
type Textured<Kind extends Class> = OptionsOf<Kind> & { source?: string; opacity?: number | null };

/**
 * Makes symbols of their options. What belongs to a file is loaded first, and then stands in the
 * options in place of the file's address.
 */
export const SymbolCreator = {
  createSimpleMarkerSymbol: atOnce(SimpleMarkerSymbol),
  createTextSymbol: atOnce(TextSymbol),
  createVideoSymbol: atOnce(VideoSymbol),
  createWaterSymbol: atOnce(WaterSymbol),
  createSimpleLineSymbol: atOnce(SimpleLineSymbol),
  createSimpleFillSymbol: atOnce(SimpleFillSymbol),

  createSimpleMarkerSymbolAsync: promised(SimpleMarkerSymbol),
  createTextSymbolAsync: promised(TextSymbol),
  createVideoSymbolAsync: promised(VideoSymbol),
  createWaterSymbolAsync: promised(WaterSymbol),
  createSimpleLineSymbolAsync: promised(SimpleLineSymbol),
  createSimpleFillSymbolAsync: promised(SimpleFillSymbol),

  async createPictureMarkerSymbolAsync(options: OptionsOf<typeof PictureMarkerSymbol>) {
    options.source = (await pictureData(options.source)).source;
    return new PictureMarkerSymbol(options);
  },

  async createVectorMarkerSymbolAsync(options: OptionsOf<typeof VectorMarkerSymbol>) {
    // `fileData` gives bare Base64. The prefix makes it an address, whose colon keeps
    // `pictureAddress` from adding another.
    options.source = `data:image/svg+xml;base64,${await fileData(options.source)}`;
    return new VectorMarkerSymbol(options);
  },

  async createMarker3DSymbolAsync(options: OptionsOf<typeof Marker3DSymbol>) {
    options.source = await fileData(options.source, { Accept: modelTypes });
    return new Marker3DSymbol(options);
  },

  async createRippleSymbolAsync(options: Textured<typeof RippleSymbol>) {
    const source = await loadPicture(options.source);
    // The source is the image element itself, not a data URL. Its size is named separately because
    // `Object.assign` copies no inherited properties such as an element's `width`.
    return new RippleSymbol(
      withTexture(options, { source, width: source.width, height: source.height }),
    );
  },

  /** The line gets as wide as the picture. */
  async createTextureLineSymbolAsync(options: Textured<typeof TextureLineSymbol>) {
    return new TextureLineSymbol(withTexture(options, await pictureData(options.source)));
  },

  async createTextureFillSymbolAsync(options: Textured<typeof TextureFillSymbol>) {
    return new TextureFillSymbol(withTexture(options, await pictureData(options.source)));
  },
};

/**
 * The picture goes in first, so that the texture is made of loaded data and not of the address. It
 * overwrites the size too: a line given width 4 and a picture of 32 by 16 ends with width 32 and
 * height 16.
 */
function withTexture<Options extends object>(options: Options, picture: OptionsOf<typeof Texture>) {
  Object.assign(options, picture);
  return Object.assign(options, { texture: new Texture(options) });
}
