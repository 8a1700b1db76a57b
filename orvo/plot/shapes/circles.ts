/** Circles, ellipses, arcs and sectors. */

export {};
