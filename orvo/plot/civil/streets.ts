/** Streets, blockades, evacuation and withdrawal. */

export {};
