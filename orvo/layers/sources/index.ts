/** Where layers get their tiles, pictures and features from. */

export {};
