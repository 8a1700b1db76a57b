/** What GIS services send and take: fields, features, models and their sets. */

export * from './entities';
export { Feature } from './feature';
export { FeatureConvertor } from './feature-convertor';
export { FeatureFormatter } from './feature-formatter';
export { FeatureSet } from './feature-set';
export { Field } from './field';
export { Fields } from './fields';
export { IFeatureConvertor } from './i-feature-convertor';
export { Model } from './model';
export { PrimitiveTypes } from './primitive-types';
export * from './records';
export { Value } from './value';
