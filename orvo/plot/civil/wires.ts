/** Open and covered wires: marks of a fixed size repeated along every segment. */

export {};
