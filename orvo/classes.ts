/** Every class of the SDK under its own name, folder by folder. */
export * from './core';
export * from './geometry';
