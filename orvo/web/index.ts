/** Clients of services, a folder for each kind; here what they share. */

export * from './buildings';
export * from './catalogue';
export * from './features';
export * from './files';
export * from './measure';
export * from './meetings';
export * from './network';
export * from './places';
export * from './raster';
export * from './tiles';
export * from './topology';
