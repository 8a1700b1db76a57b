import { copyOf } from '../core/copy-of';
import { nullable, optional, record } from '../core/record';

/** A picture that covers a line or an area; `width` and `height` in pixels. */
export class Texture extends record({
  source: optional<string | HTMLImageElement>(),
  opacity: nullable(1),
  width: optional<number>(),
  height: optional<number>(),
  $type: 'Texture',
}) {
  copy(): this {
    return copyOf(this);
  }
}
