/** Clients of the raster services. */

export {};
