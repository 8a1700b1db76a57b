/** Clients of the tile services. */

export {};
