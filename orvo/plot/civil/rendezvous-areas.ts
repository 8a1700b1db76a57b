/** Rendezvous areas of the civil set. */

export {};
