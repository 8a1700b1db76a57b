/** Clients of the catalogue: layers, styles, render descriptors. */

export * from './clients';
export * from './descriptors';
