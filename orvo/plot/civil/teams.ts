/** Professional teams: a curve that starts in a frame with an emblem. */

export {};
