/** Curves with an arrow head and the sign of a unit on the way. */

export {};
