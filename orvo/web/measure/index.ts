/** Clients of the measuring services. */

export {};
