/** Entities, their properties and collections. */

export { ElementProperty } from './element-property';
export { Entity } from './entity';
export { EntityDef } from './entity-def';
export { GEntityPropertyTypes } from './entity-property-types';
export { EntitySet } from './entity-set';
export { GElement } from './g-element';
export { GElementCollection } from './g-element-collection';
export { GEntity } from './g-entity';
export { GEntityCollection } from './g-entity-collection';
export { GFeature } from './g-feature';
export { GFeatureCollection } from './g-feature-collection';
export { GModel } from './g-model';
export { GModelCollection } from './g-model-collection';
export { GeometryProperty } from './geometry-property';
export { PrimitiveProperty } from './primitive-property';
export { Property } from './property';
export { PropertyCreator } from './property-creator';
