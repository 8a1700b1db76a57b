/** Cannons and artillery encampments. */

export {};
