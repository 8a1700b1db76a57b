/** Clients of the building services. */

export * from './clients';
export { Mesh } from './mesh';
export { MeshSet } from './mesh-set';
