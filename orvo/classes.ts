/** Every class of the SDK under its own name, folder by folder. */

export * from './analysis';
export * from './animation';
export * from './core';
export * from './elements';
export * from './features';
export * from './formats';
export * from './geometry';
export * from './layers';
export * from './map';
export * from './measure';
export * from './plot';
export * from './render';
export * from './symbols';
export * from './tools';
export * from './web';
