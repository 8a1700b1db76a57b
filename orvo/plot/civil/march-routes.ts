/** Routes of moving forces, with a small emblem on the way. */

export {};
