/** Attacks, turns to defence, important places. */

export {};
