import { SdkObject } from '../core/sdk-object';
import { typeTag } from '../core/type-tag';

const $type = typeTag('ESAnalyzer');

/** How a search service cuts the texts of a field. */
export class ESAnalyzer extends SdkObject {
  index?: unknown;
  analyzer?: unknown;
  $type: string;

  constructor(options?: { index?: unknown; analyzer?: unknown }) {
    super();
    this.index = options?.index;
    this.analyzer = options?.analyzer;
    this.$type = $type;
  }
}
