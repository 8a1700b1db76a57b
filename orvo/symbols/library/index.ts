/** The symbol library: symbols read from a file, with the pictures and models that they name. */

export { PictureConverter } from './picture-converter';
export { SymbolCreator } from './symbol-creator';
export { SymbolTable } from './symbol-table';
