/** Clients of the building services. */

export {};
