/** Symbols, the symbol library, symbols as engine styles and as pictures. */

export { Color } from './color';
export { ColorRampEx } from './color-ramp-ex';
export { CurrencySymbol } from './currency-symbol';
export * from './fills';
export * from './library';
export { LineStyle } from './line-style';
export * from './lines';
export {
  PictureMarkerSymbol,
  RegularShapeMarkerSymbol,
  SimpleMarkerSymbol,
  TextSymbol,
  VectorMarkerSymbol,
} from './markers';
export * from './primitives';
export * from './stops';
export * from './styles';
export { BaseSymbol as Symbol, FillSymbol, LineSymbol, MarkerSymbol } from './symbol';
export { ISymbolToImage, SymbolToImage } from './symbol-to-image';
export { Texture } from './texture';
export { TextureResource } from './texture-resource';
