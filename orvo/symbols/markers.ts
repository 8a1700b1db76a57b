import { nonEmpty, nullable, optional, record } from '../core/record';
import { black, teal, white } from './color';
import { MarkerSymbol } from './symbol';

/** Styles of simple markers, in the order of their codes in a symbol library. */
export const markerStyles = ['circle', 'square', 'star', 'x', 'cross', 'triangle', 'regular'];

/**
 * A shape of one colour with a border; sizes in pixels, `angle` in degrees. `points` and the two
 * radii are those of a regular shape.
 */
export class SimpleMarkerSymbol extends record(MarkerSymbol, {
  offsetX: nullable(0),
  offsetY: nullable(0),
  fillColor: teal,
  size: 5,
  style: nonEmpty('circle'),
  borderColor: teal,
  borderThickness: 1,
  points: 0,
  radius1: 0,
  radius2: 0,
  angle: 0,
  $type: 'SimpleMarkerSymbol',
}) {}

/** Corners (`pointCount`) on a circle of `radius1`; with `radius2` there is an inner one: a star. */
export class RegularShapeMarkerSymbol extends record(MarkerSymbol, {
  fillColor: nonEmpty(teal),
  pointCount: nonEmpty(3),
  radius1: optional<number>(),
  radius2: optional<number>(),
  angle: optional<number>(),
  borderColor: nonEmpty(teal),
  borderThickness: nonEmpty(1),
  offsetX: optional<number>(),
  offsetY: optional<number>(),
  $type: 'RegularShapeMarkerSymbol',
}) {}

/** Hosts also write measures as texts. */
const measure = {
  hold: (given: unknown) =>
    (typeof given === 'string' ? Number(given) : given) as number | undefined,
};

/**
 * A picture, drawn `width` by `height` pixels large. The offsets say which of these pixels sits on
 * the place, counted from the top left; `rotation` in degrees.
 */
export class PictureMarkerSymbol extends record(MarkerSymbol, {
  width: measure,
  height: measure,
  source: optional<string>(),
  opacity: 1,
  offsetX: measure,
  offsetY: measure,
  rotation: 0,
  $type: 'PictureMarkerSymbol',
}) {}

/** An SVG picture. Its offsets are fractions of its size: at first it stands on the place. */
export class VectorMarkerSymbol extends record(MarkerSymbol, {
  width: optional<number>(),
  height: optional<number>(),
  source: optional<string>(),
  opacity: 1,
  offsetX: nullable(0.5),
  offsetY: nullable(1),
  rotation: 0,
  $type: 'VectorMarkerSymbol',
}) {}

/** Sizes in pixels, `rotation` in degrees; the border is the outline of the letters. */
export class TextSymbol extends record(MarkerSymbol, {
  text: optional<string>(),
  fontFamilyName: optional<string>(),
  fontSize: optional<number>(),
  fontWeight: optional<string>(),
  foreground: nullable(black),
  textAlign: 'center',
  rotation: 0,
  borderColor: black,
  borderThickness: optional<number>(),
  offsetX: optional<number>(),
  offsetY: optional<number>(),
  $type: 'TextSymbol',
}) {}

/** A model for three-dimensional viewers: the Base64 text of a glTF file. */
export class Marker3DSymbol extends record(MarkerSymbol, {
  source: optional<string>(),
  heading: optional<number>(),
  pitch: optional<number>(),
  roll: optional<number>(),
  color: nonEmpty(white),
  scale: 1,
  silhouetteopacity: 0,
  $type: 'Marker3DSymbol',
}) {}
