import { nonEmpty, optional, record } from '../core/record';
import { Field } from './field';

/** How a search service cuts the texts of a field. */
export class ESAnalyzer extends record({
  index: optional<unknown>(),
  analyzer: optional<unknown>(),
  $type: 'ESAnalyzer',
}) {}

/** A field that a search service indexes. */
export class ESField extends record(Field, {
  analyzers: optional<ESAnalyzer[]>(),
  $type: 'ESField',
}) {}

/** The range of viewing distances in which something is shown. */
export class DistanceDisplayCondition extends record({
  near: 0,
  far: nonEmpty(Number.MAX_VALUE),
  $type: 'DistanceDisplayCondition',
}) {
  clone(): DistanceDisplayCondition {
    return new DistanceDisplayCondition(this);
  }
}
