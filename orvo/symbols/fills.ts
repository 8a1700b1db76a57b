/*
 * Describes the ways to fill an area. The classes hold data and draw nothing: each adds its fields
 * to those of `FillSymbol`, and its `$type` repeats the name of the class as text. Default colours
 * are given as functions that make a new `Color` at each call, so symbols needn't share one that
 * somebody may change.
 */
import { nonEmpty, optional, record } from '../core/record';
import { Color, teal, white } from './color';
import { solid } from './line-style';
import type { PictureMarkerSymbol } from './markers';
import type { StopCollection } from './stops';
import { FillSymbol } from './symbol';
import type { Texture } from './texture';

/** An area of one colour. */
export class SimpleFillSymbol extends record(FillSymbol, {
  style: nonEmpty(solid),
  fillColor: teal,
  $type: 'SimpleFillSymbol',
}) {}

/** Colours from left to right. */
export class LinearGradientFillSymbol extends record(FillSymbol, {
  stops: optional<StopCollection>(),
  $type: 'LinearGradientFillSymbol',
}) {}

/** Colours from the middle outwards. */
export class RadioGradientFillSymbol extends record(FillSymbol, {
  stops: optional<StopCollection>(),
  $type: 'RadioGradientFillSymbol',
}) {}

/** A picture repeated in the middle of tiles of `width` by `height` pixels. */
export class PatternMarkerFillSymbol extends record(FillSymbol, {
  marker: optional<PictureMarkerSymbol>(),
  backGround: nonEmpty(white),
  width: nonEmpty(50),
  height: nonEmpty(50),
  style: nonEmpty(solid),
  $type: 'PatternMarkerFillSymbol',
}) {}

/**
 * The texture has no default, so code that draws this symbol must expect it to be missing.
 */
export class TextureFillSymbol extends record(FillSymbol, {
  texture: optional<Texture>(),
  $type: 'TextureFillSymbol',
}) {}

/*
 * Surfaces that move, for three-dimensional viewers.
 */

const waterBlue = () => new Color({ g: 106, b: 180 });

/**
 * Of the fields that shape the water only the colour has a default. It is red 0, green 106, blue
 * 180 and opaque, as `Color` fills in the red and alpha that `waterBlue` leaves out.
 */
export class RippleSymbol extends record(FillSymbol, {
  waveWidth: optional<number>(),
  flowDirection: optional<number>(),
  flowSpeed: optional<number>(),
  waterColor: nonEmpty(waterBlue),
  texture: optional<Texture>(),
  $type: 'RippleSymbol',
}) {}

/**
 * None of the three numbers has a default, and it has no colour field of its own as `RippleSymbol`
 * does.
 */
export class WaterSymbol extends record(FillSymbol, {
  frequency: optional<number>(),
  animationSpeed: optional<number>(),
  amplitude: optional<number>(),
  $type: 'WaterSymbol',
}) {}

/**
 * Holds only the address; loading and playing are left to the viewer.
 */
export class VideoSymbol extends record(FillSymbol, {
  url: optional<string>(),
  $type: 'VideoSymbol',
}) {}
