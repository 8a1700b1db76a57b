/** Clients that send and fetch files and plot schemas. */

export * from './plot-schemas';
