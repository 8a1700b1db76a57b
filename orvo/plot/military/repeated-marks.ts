/** Lines with a mark repeated along every segment. */

export {};
