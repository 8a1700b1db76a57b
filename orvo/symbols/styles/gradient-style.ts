import { asColorLike } from 'ol/colorlike';
import type { Coordinate } from 'ol/coordinate';
import { getTopLeft, getTopRight } from 'ol/extent';
import GeometryCollection from 'ol/geom/GeometryCollection';
import Point from 'ol/geom/Point';
import RenderFeature, { toGeometry } from 'ol/render/Feature';
import type Stroke from 'ol/style/Stroke';
import Style from 'ol/style/Style';
import { gradient } from '../gradient';
import type { Stop } from '../stops';
import { areaColors } from './fill-styles';
import type { GradientStyle } from './i-symbol-convertor';

/** Makes styles whose colours run from the left to the right edge of a shape. */
export const gradientStyle: GradientStyle = (carrier, width) => {
  const area = 'Symbol' in carrier ? carrier.Symbol : carrier;
  const stops = area.stops?.stops ?? [];
  const colors = areaColors(area);
  colors.fill.setColor(gradient(stops, [0, 0], [width || 1, 0]));
  const style = new Style(colors);
  spanShape(style, stops);
  return style;
};

/**
 * The engine counts gradients from the map's origin, not from the shape. So the style paints by
 * itself. Two corners come ahead of the shape and tell how far it reaches: of the shape itself the
 * engine leaves out what lies far beyond the screen.
 */
function spanShape(style: Style, stops: Stop[]) {
  let [left, right]: Coordinate[] = [];
  style.setGeometry(feature => {
    // Those of binary vector tiles are bare coordinates, which no collection takes.
    const shape = feature instanceof RenderFeature ? toGeometry(feature) : feature.getGeometry();
    if (!shape) return undefined;
    const extent = shape.getExtent();
    return new GeometryCollection([
      new Point(getTopLeft(extent)),
      new Point(getTopRight(extent)),
      shape,
    ]);
  });
  style.setRenderer((coordinates, { context, geometry, pixelRatio }) => {
    const kind = geometry.getType();
    if (kind === 'Point') {
      [left, right] = [right!, [...(coordinates as Coordinate)]];
      return;
    }
    context.save();
    context.beginPath();
    if (kind === 'Circle') traceCircle(context, coordinates as Coordinate[]);
    else traceLines(context, coordinates as Nested);
    if (!kind.endsWith('LineString')) {
      context.fillStyle = gradient(stops, left!, right!);
      context.fill();
    }
    drawBorder(context, style.getStroke(), pixelRatio);
    context.restore();
  });
}

type Nested = Coordinate[] | Nested[];

const linesOf = (nested: Nested): Coordinate[][] =>
  Array.isArray(nested[0]?.[0]) ? (nested as Nested[]).flatMap(linesOf) : [nested as Coordinate[]];

function traceLines(context: CanvasRenderingContext2D, nested: Nested) {
  for (const line of linesOf(nested)) {
    for (const [place, [x, y]] of line.entries()) {
      if (place) context.lineTo(x!, y!);
      else context.moveTo(x!, y!);
    }
  }
}

/** The engine gives the centre and a place on the circle. */
function traceCircle(context: CanvasRenderingContext2D, [center, edge]: Coordinate[]) {
  const [x, y] = center as [number, number];
  context.arc(x, y, Math.hypot(edge![0]! - x, edge![1]! - y), 0, 2 * Math.PI);
}

function drawBorder(context: CanvasRenderingContext2D, border: Stroke | null, pixelRatio: number) {
  if (!border) return;
  context.strokeStyle = asColorLike(border.getColor())!;
  context.lineWidth = border.getWidth()! * pixelRatio;
  context.setLineDash(border.getLineDash()!.map(length => length * pixelRatio));
  context.stroke();
}
