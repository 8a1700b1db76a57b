/** Buffers, unions, relations and the like, with the analysis library. */

export * from './interfaces';
export { TfGeometryConvertor } from './tf-geometry-convertor';
export { TopoOperation } from './topo-operation';
export { TopoRelation } from './topo-relation';
