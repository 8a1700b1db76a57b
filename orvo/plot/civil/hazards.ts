/** Explosions, clouds and polluted areas. */

export {};
