/** Symbols as styles of the engine. */

export { ISymbolConvertor } from './i-symbol-convertor';
export { SymbolConvertor } from './symbol-convertor';
