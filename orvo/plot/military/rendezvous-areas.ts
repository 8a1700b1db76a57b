/** Rendezvous areas of the military set. */

export {};
