/** Units: a curve that starts in a box with an emblem. */

export {};
