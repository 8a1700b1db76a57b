/** Buffers, unions, relations and the like, with the analysis library. */

export { ITopoOperation } from './i-topo-operation';
export { ITopoRelation } from './i-topo-relation';
export { TfGeometryConvertor } from './tf-geometry-convertor';
export { TopoOperation } from './topo-operation';
export { TopoRelation } from './topo-relation';
