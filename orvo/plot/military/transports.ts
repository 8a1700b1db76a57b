/** Transports by air and water, and areas with a text. */

export {};
