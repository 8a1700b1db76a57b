import { optional, record } from '../core/record';

/** A named value of an element, as statistics and forms read it. */
export class Attribute extends record({
  name: optional<string>(),
  /** What users read in place of the name. */
  alias: optional<string>(),
  /** The kind of the value, such as "int" or "double". */
  type: optional<string>(),
  value: optional<unknown>(),
  /** Code of the dictionary entry that the attribute belongs to. */
  dic: optional<string>(),
  /** Name of another attribute of the set, whose value statistics add up in place of this one's. */
  ref: optional<string>(),
  $type: 'Attribute',
}) {
  /** Shares the value. */
  copy(): Attribute {
    return new Attribute(this);
  }
}
