/** The layer base and each kind of layer. */

export * from './sources';
