/** Every class of the SDK under its own name, folder by folder. */
export * from './analysis';
export * from './core';
export * from './features';
export * from './formats';
export * from './geometry';
export * from './services';
