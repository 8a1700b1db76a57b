/** Cable lines with an emblem in the middle. */

export {};
