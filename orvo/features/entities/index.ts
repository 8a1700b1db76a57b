/** Entities, their properties and collections. */

export { ElementProperty } from './element-property';
export { Entity } from './entity';
export { EntityDef } from './entity-def';
export { GEntityPropertyTypes } from './entity-property-types';
export { EntitySet } from './entity-set';
export { GElement } from './g-element';
export { GEntity } from './g-entity';
export * from './g-entity-collection';
export { GFeature } from './g-feature';
export { GModel } from './g-model';
export { GeometryProperty } from './geometry-property';
export { PrimitiveProperty } from './primitive-property';
export { Property } from './property';
export { PropertyCreator } from './property-creator';
