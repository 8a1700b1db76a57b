/** Clients of the address services. */

export {};
