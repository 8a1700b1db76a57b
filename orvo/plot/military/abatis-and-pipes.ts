/** Abatis and pipe-laying lines. */

export {};
