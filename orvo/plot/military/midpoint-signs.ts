/** Lines with a sign in the middle of every segment. */

export {};
