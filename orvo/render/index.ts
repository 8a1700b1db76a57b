/** Renderers, legends, labels and charts. */

export {};
