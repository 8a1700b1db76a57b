/*
 * Gives three marker classes other fields or defaults and passes the remaining exports through
 * unchanged.
 */
import { optional, record } from '../core/record';
import type { Color } from './color';
import * as newer from './markers.ts';

export {
  Marker3DSymbol,
  markerStyles,
  PictureMarkerSymbol,
  RegularShapeMarkerSymbol,
} from './markers.ts';

export class SimpleMarkerSymbol extends record(newer.SimpleMarkerSymbol, {
  offsetX: optional<number>(),
  offsetY: optional<number>(),
  style: optional<string>(),
}) {}

/**
 * Built on the picture marker, so its offsets count pixels, not fractions like the 0.5 and 1 of
 * the newer class.
 */
export class VectorMarkerSymbol extends record(newer.PictureMarkerSymbol, {
  $type: 'VectorMarkerSymbol',
}) {}

export class TextSymbol extends record(newer.TextSymbol, {
  foreground: optional<Color>(),
  borderThickness: 3,
}) {}
