/** Commands and map tools. */

export {};
