/** Tanks and musketeers. */

export {};
