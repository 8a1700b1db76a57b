/** Air-defence lines: dash patterns of a fixed size. */

export {};
