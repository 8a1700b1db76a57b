/** Buffers, unions, relations and the like, with the analysis library. */

export { Facility } from './facility';
export * from './interfaces';
export { SpatialRel } from './spatial-rel';
export { TfGeometryConvertor } from './tf-geometry-convertor';
export { TopoOperation } from './topo-operation';
export { TopoRelation } from './topo-relation';
