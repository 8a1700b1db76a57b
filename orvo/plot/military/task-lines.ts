/** Task lines: dashes with three crosses on the way. */

export {};
