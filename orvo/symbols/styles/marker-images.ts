import CircleStyle from 'ol/style/Circle';
import Fill from 'ol/style/Fill';
import Icon, { type IconAnchorUnits } from 'ol/style/Icon';
import type ImageStyle from 'ol/style/Image';
import RegularShape from 'ol/style/RegularShape';
import { byClass, of } from '../../core/by-class';
import {
  PictureMarkerSymbol,
  RegularShapeMarkerSymbol,
  SimpleMarkerSymbol,
  type VectorMarkerSymbol,
} from '../markers';
import { pictureAddress } from '../picture-address';
import { sizedDrawing, takeDrawing } from './sized-drawing';
import { radians, stroke } from './stroke';

/** Ratio of the radii of a star whose edges lie on straight lines. */
const STAR = 2.618;

type Shape = { points: number; radius2?: number; angle?: number };

/** What differs from a circle, by the style of a simple marker; angles in degrees. */
const shapes: Record<string, (marker: SimpleMarkerSymbol) => Shape> = {
  triangle: () => ({ points: 3 }),
  square: () => ({ points: 4, angle: 45 }),
  x: () => ({ points: 4, radius2: 0, angle: 45 }),
  cross: () => ({ points: 4, radius2: 0 }),
  star: ({ size, angle }) => ({ points: 5, radius2: size / STAR, angle }),
  regular: ({ points, radius2, angle }) => ({
    points: Math.trunc(points),
    radius2: radius2 || undefined,
    angle,
  }),
};

const colors = (marker: SimpleMarkerSymbol | RegularShapeMarkerSymbol) => ({
  fill: new Fill({ color: marker.fillColor?.toArray() }),
  stroke: stroke(marker.borderColor, marker.borderThickness),
});

function simpleMarker(marker: SimpleMarkerSymbol) {
  const { size, style } = marker;
  if (!Object.hasOwn(shapes, style)) {
    return new CircleStyle({ ...colors(marker), radius: Math.max(0, Math.trunc(size)) });
  }
  const shape = shapes[style]!(marker);
  return new RegularShape({
    ...colors(marker),
    ...shape,
    radius: size,
    angle: radians(shape.angle),
  });
}

const regularShape = (marker: RegularShapeMarkerSymbol) =>
  new RegularShape({
    ...colors(marker),
    points: marker.pointCount,
    radius: marker.radius1 ?? 0,
    radius2: marker.radius2 || undefined,
    angle: radians(marker.angle),
  });

type Picture = PictureMarkerSymbol | VectorMarkerSymbol;

/** What of a picture sits on the place, along one axis. */
type Anchor = [at: number, unit: IconAnchorUnits];

export function icon(marker: Picture, [x, xUnit]: Anchor, [y, yUnit]: Anchor, type?: string) {
  const { width, height, opacity, rotation } = marker;
  const src = sizedDrawing(pictureAddress(marker.source, type));
  if (!src) return undefined; // The engine can't do without a picture.
  const icon = new Icon({
    src,
    // A size that isn't known is the picture's own.
    width: width || undefined,
    height: height || undefined,
    anchor: [x, y],
    anchorXUnits: xUnit,
    anchorYUnits: yUnit,
    opacity,
    rotation: radians(rotation),
  });
  // The address of a service doesn't tell what it answers.
  if (type || /\.svg(?:[?#]|$)/i.test(src)) takeDrawing(icon, src);
  return icon;
}

/** The middle, unless the marker says otherwise. */
function anchor(offset = Number.NaN, size?: number): Anchor {
  if (Number.isNaN(offset)) return [0.5, 'fraction'];
  // The engine counts the pixels of the file, the marker those that are drawn.
  return size ? [offset / size, 'fraction'] : [offset, 'pixels'];
}

const picture = (marker: PictureMarkerSymbol) =>
  icon(marker, anchor(marker.offsetX, marker.width), anchor(marker.offsetY, marker.height));

/** The engine's picture of a marker. */
export const markerImage = /* @__PURE__ */ byClass<[], ImageStyle | undefined>(
  of(SimpleMarkerSymbol, simpleMarker),
  of(PictureMarkerSymbol, picture),
  of(RegularShapeMarkerSymbol, regularShape),
);
