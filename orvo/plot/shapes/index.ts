/** Basic shapes. */

export * from './circles';
export * from './lines-and-areas';
