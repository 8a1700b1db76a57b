/** Elements, attributes and graphics, and their statistics. */

export {};
