/// <reference types="vite/client" />
import normalMap from './textures/water-normal.jpg?inline';
import specularMap from './textures/water-specular.jpg?inline';

/** Textures of water for hosts, as data URLs; they can be laid side by side. */
export const TextureResource = { specularMap, normalMap };
