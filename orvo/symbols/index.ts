/** Symbols, the symbol library, symbols as engine styles and as pictures. */

export { Color } from './color';
export { ColorRampEx } from './color-ramp-ex';
export { CurrencySymbol } from './currency-symbol';
export * from './fills';
export { ISymbolConvertor } from './i-symbol-convertor';
export { LineStyle } from './line-style';
export * from './lines';
export {
  PictureMarkerSymbol,
  RegularShapeMarkerSymbol,
  SimpleMarkerSymbol,
  TextSymbol,
  VectorMarkerSymbol,
} from './markers';
export { PictureConverter } from './picture-converter';
export * from './primitives';
export * from './stops';
export { BaseSymbol as Symbol, FillSymbol, LineSymbol, MarkerSymbol } from './symbol';
export { SymbolConvertor } from './symbol-convertor';
export { SymbolCreator } from './symbol-creator';
export { SymbolTable } from './symbol-table';
export { ISymbolToImage, SymbolToImage } from './symbol-to-image';
export { Texture } from './texture';
export { TextureResource } from './texture-resource';
