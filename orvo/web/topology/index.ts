/** Clients of the topology services. */

export {};
