/*
 * Adds a list of analyzers to a field; the list is kept as given, not copied.
 */
import { typeTag } from '../core/type-tag';
import type { ESAnalyzer } from './es-analyzer';
import { Field, type FieldOptions } from './field';

const $type = typeTag('ESField');

/** A field that a search service indexes. */
export class ESField extends Field {
  analyzers?: ESAnalyzer[];

  /**
   * Because of the default, Field receives an object even without arguments and sets editable to
   * true.
   */
  constructor(options: FieldOptions & { analyzers?: ESAnalyzer[] } = {}) {
    super(options);
    this.analyzers = options.analyzers;
    this.$type = $type;
  }
}
