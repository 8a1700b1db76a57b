/** The clock, clips and effects. */

export {};
