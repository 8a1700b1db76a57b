/** Clients of the feature and entity services, and their filters. */

export {};
