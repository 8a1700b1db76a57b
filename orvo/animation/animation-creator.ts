/*
 * Turns the parameters of an animation into a clip that is ready to play. The `animationType` of
 * the parameter picks a factory from a table; the factory builds a symbol of its own, passes it
 * with the remaining parameters to the animation, and the creator wraps the result in an
 * `AnimationClip`. The factories set no layer: `Animator.play` does that before it starts the
 * clip.
 */
import type { Polyline } from '../geometry/lines/polyline';
import type { Color } from '../symbols/color';
import { SimpleFillSymbol } from '../symbols/fills';
import { PictureMarkerSymbol, SimpleMarkerSymbol } from '../symbols/markers';
import type { Animation } from './animation';
import { AnimationClip } from './animation-clip';
import { FlashAnimation } from './flash-animation';
import { IAnimationCreator } from './interfaces';
import type {
  AnimationParameter,
  PictureFlashParameter,
  PictureRotationParameter,
  PictureSlideParameter,
  PolygonFlashParameter,
  SimpleFlashParameter,
  SimpleSlideParameter,
  SpreadEarthquakeParameter,
  SpreadWaterRippleParameter,
} from './parameters';
import { PictureRotationAnimation } from './rotation-animations';
import { SlideAnimation } from './slide-animation';
import { SpreadAnimation } from './spread-animation';

/*
 * Animations change their symbol at each step, so that none may share a colour with the caller.
 */

/** Border and inside share the colour: they come and go together. */
function oneColor(color?: Color) {
  // Both fields get the same copy, so when `FlashAnimation` writes `fillColor.a` the border fades
  // along. Two copies would leave the border standing.
  const fillColor = color?.copy();
  return { fillColor, borderColor: fillColor };
}

const disc = ({ color, size }: { color?: Color; size?: number }) =>
  new SimpleMarkerSymbol({ size, ...oneColor(color) });

/**
 * Unlike `oneColor` this copies border and inside apart: the water ripple passes one colour twice
 * and then clears only the inside. The size gets its first real value from the first step.
 */
const ring = (borderColor?: Color, fillColor?: Color) =>
  new SimpleMarkerSymbol({
    size: 0,
    borderColor: borderColor?.copy(),
    fillColor: fillColor?.copy(),
  });

const picture = (source?: string) =>
  new PictureMarkerSymbol({ source, width: 32, height: 32, offsetX: 16, offsetY: 16 });

const area = ({ color }: PolygonFlashParameter) =>
  new SimpleFillSymbol({ ...oneColor(color), borderThickness: 20 });

const kinds: Record<number, (parameter: never) => Animation> = {
  1: (flash: SimpleFlashParameter) =>
    new FlashAnimation({ ...flash, type: 1, symbol: disc(flash) }),
  2: (flash: PictureFlashParameter) =>
    new FlashAnimation({ ...flash, type: 2, symbol: picture(flash.img) }),
  3: (spread: SpreadWaterRippleParameter) => {
    const symbol = ring(spread.color, spread.color);
    symbol.fillColor.a = 0;
    return new SpreadAnimation({ ...spread, symbol });
  },
  4: (spread: SpreadEarthquakeParameter) =>
    new SpreadAnimation({
      ...spread,
      symbol: ring(spread.color, spread.fillColor),
      updateFill: true,
    }),
  5: (slide: SimpleSlideParameter) =>
    new SlideAnimation({ ...slide, line: slide.geometry as Polyline, symbol: disc(slide) }),
  6: (slide: PictureSlideParameter) =>
    new SlideAnimation({
      ...slide,
      line: slide.geometry as Polyline,
      symbol: picture(slide.img),
      updateStyle: true,
    }),
  // This `type` is the numbering of `FlashAnimation`, not the `animationType`. Only its 2, the
  // picture, is handled apart there, so 3 and 4 flash alike.
  7: (flash: PolygonFlashParameter) =>
    new FlashAnimation({ ...flash, type: 3, symbol: area(flash) }),
  8: (flash: PolygonFlashParameter) =>
    new FlashAnimation({ ...flash, type: 4, symbol: area(flash) }),
  // Each step writes the rotation into the symbol, hence the copy. The parameter is renamed
  // because the rotation reads `clockWise`.
  9: ({ clockwise, ...turn }: PictureRotationParameter) =>
    new PictureRotationAnimation({
      ...turn,
      symbol: turn.symbol?.copy(),
      clockWise: clockwise,
    }),
};

/** Makes animations of their parameters. */
export class AnimationCreator extends IAnimationCreator {
  /** @returns nothing for a parameter that names no kind */
  newAnimation(parameter: AnimationParameter): AnimationClip | undefined {
    // A missing type becomes 0, which has no factory, so a plain `AnimationParameter` yields
    // undefined.
    const create = kinds[parameter.animationType ?? 0];
    return create && new AnimationClip({ animation: create(parameter as never) });
  }
}
