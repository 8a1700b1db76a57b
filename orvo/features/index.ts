/** What GIS services send and take: fields, features, models and their sets. */

export { DistanceDisplayCondition } from './distance-display-condition';
export * from './entities';
export { ESAnalyzer } from './es-analyzer';
export { ESField } from './es-field';
export { Feature } from './feature';
export { FeatureConvertor } from './feature-convertor';
export { FeatureFormatter } from './feature-formatter';
export { FeatureSet } from './feature-set';
export { Field } from './field';
export { Fields } from './fields';
export { IFeatureConvertor } from './i-feature-convertor';
export { Model } from './model';
export { PrimitiveTypes } from './primitive-types';
export { Value } from './value';
