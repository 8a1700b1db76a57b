/** Clients of the catalogue: layers, styles, render descriptors. */

export {};
