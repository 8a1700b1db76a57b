/** Abatis, trenches and stakes along a curve. */

export {};
