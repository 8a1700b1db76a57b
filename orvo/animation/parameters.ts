import { nonEmpty, optional, own, record } from '../core/record';
import type { Geometry } from '../geometry/geometry';
import type { Color } from '../symbols/color';
import type { PictureMarkerSymbol } from '../symbols/markers';

/*
 * What an `Animator` can play. Times are in milliseconds, sizes in pixels.
 */

const color = optional<Color>();
const size = optional<number>();
/** A name of `AnimationEffects`. */
const effect = optional<string>();
/** The address of a picture. */
const img = optional<string>();
/** Tells the creator what to make. */
const kind = (code: number) => own(() => code);

export class AnimationParameter extends record({
  geometry: optional<Geometry>(),
  /** Only false and 0 end it: an animation that isn't told goes on for ever. */
  loop: optional<boolean | number>(),
}) {
  declare animationType?: number;
}

/** `count` is one more than the flashes; `gap` lies between two steps, of which a flash has four. */
export class FlashParameter extends record(AnimationParameter, {
  count: optional<number>(),
  gap: optional<number>(),
}) {}

/** `speed` in kilometres an hour; `skip` in metres from one stop to the next. */
export class SlideParameter extends record(AnimationParameter, {
  speed: optional<number>(),
  skip: optional<number>(),
}) {}

/** Rings grow to the `radius` within `life`, in steps of `gap`. */
export class SpreadParameter extends record(AnimationParameter, {
  life: optional<number>(),
  gap: optional<number>(),
  radius: optional<number>(),
  effect,
}) {}

export class SimpleFlashParameter extends record(FlashParameter, {
  ...{ color, size, effect },
  animationType: kind(1),
}) {}

export class PictureFlashParameter extends record(FlashParameter, {
  img,
  animationType: kind(2),
}) {}

export class SpreadWaterRippleParameter extends record(SpreadParameter, {
  ...{ color, size },
  animationType: kind(3),
}) {}

export class SpreadEarthquakeParameter extends record(SpreadParameter, {
  ...{ color, size, fillColor: color },
  animationType: kind(4),
}) {}

export class SimpleSlideParameter extends record(SlideParameter, {
  ...{ color, size },
  animationType: kind(5),
}) {}

export class PictureSlideParameter extends record(SlideParameter, {
  img,
  animationType: kind(6),
}) {}

export class PolylineFlashParameter extends record(FlashParameter, {
  ...{ color, effect },
  animationType: kind(7),
}) {}

export class PolygonFlashParameter extends record(FlashParameter, {
  ...{ color, effect },
  animationType: kind(8),
}) {}

/** `gap` is both the degrees of a step and, clockwise, the time between two. */
export class PictureRotationParameter extends record(AnimationParameter, {
  symbol: optional<PictureMarkerSymbol>(),
  clockwise: false,
  gap: nonEmpty(10),
  animationType: kind(9),
}) {}
