/** Clients that send and fetch files and plot schemas. */

export {};
