/** Patrols, reconnaissance and under-props. */

export {};
