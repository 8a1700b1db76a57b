/** March control lines: a written sign in the middle of every segment. */

export {};
