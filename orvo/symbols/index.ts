/** Symbols, the symbol library, symbols as engine styles and as pictures. */

export {};
