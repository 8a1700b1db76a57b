import { createCanvasContext2D } from 'ol/dom';
import { byClass, of } from '../core/by-class';
import { SdkObject } from '../core/sdk-object';
import type { Color } from './color';
import { LinearGradientFillSymbol, SimpleFillSymbol } from './fills';
import { gradient } from './gradient';
import { LineStyle } from './line-style';
import { SimpleLineSymbol } from './lines';
import { PictureMarkerSymbol, SimpleMarkerSymbol, TextSymbol } from './markers';
import type { BaseSymbol } from './symbol';

type Surface = CanvasRenderingContext2D;
type Picture = string | HTMLCanvasElement;

/** Gives legends the pictures of symbols. */
export class ISymbolToImage extends SdkObject {
  toImage(_symbol?: BaseSymbol | null, _width?: number, _height?: number): Picture | undefined {
    return undefined;
  }
}

/** Draws symbols, all opaque, as the map shows them but without a map. */
export class SymbolToImage extends ISymbolToImage {
  /**
   * @param width in pixels; texts and picture markers have a size of their own
   * @returns the address of a picture; the empty drawing without a symbol; nothing for the kinds that
   * legends don't show
   */
  override toImage(symbol?: BaseSymbol | null, width?: number, height?: number) {
    const surface = createCanvasContext2D(width, height) as Surface;
    return symbol ? pictureOf(symbol, surface) : surface.canvas;
  }
}

const pictureOf = /* @__PURE__ */ byClass<[Surface], string>(
  of(SimpleMarkerSymbol, drawn(drawMarker)),
  of(SimpleLineSymbol, drawn(drawLine)),
  of(SimpleFillSymbol, drawn(drawFill)),
  of(TextSymbol, drawn(drawText)),
  of(PictureMarkerSymbol, ({ source }) => new URL(source ?? '', document.baseURI).href),
  of(LinearGradientFillSymbol, drawn(drawGradient)),
);

function drawn<Kind>(draw: (symbol: Kind, surface: Surface) => void) {
  return (symbol: Kind, surface: Surface) => {
    draw(symbol, surface);
    return surface.canvas.toDataURL();
  };
}

function setColors(surface: Surface, fill?: Color | null, line?: Color, lineWidth = 1) {
  if (fill) surface.fillStyle = fill.toHexExcludeAlpha();
  // A drawing keeps the width that it has when it is given none.
  if (line) surface.strokeStyle = lineWidth ? line.toHexExcludeAlpha() : 'transparent';
  surface.lineWidth = lineWidth;
}

/** A circle, whatever its style. */
function drawMarker(marker: SimpleMarkerSymbol, surface: Surface) {
  const { width, height } = surface.canvas;
  setColors(surface, marker.fillColor, marker.borderColor, marker.borderThickness);
  surface.arc(width / 2, height / 2, Math.max(0, marker.size), 0, 2 * Math.PI);
  surface.stroke();
  surface.fill();
}

function drawLine(line: SimpleLineSymbol, surface: Surface) {
  const { width, height } = surface.canvas;
  setColors(surface, null, line.color, line.width);
  surface.setLineDash(LineStyle[line.style] ?? []);
  surface.moveTo(0, height / 2);
  surface.lineTo(width, height / 2);
  surface.stroke();
}

function drawFill(area: SimpleFillSymbol, surface: Surface) {
  const { width, height } = surface.canvas;
  setColors(surface, area.fillColor, area.borderColor, area.borderThickness);
  surface.fillRect(0, 0, width, height);
  surface.strokeRect(0, 0, width, height);
}

function drawGradient({ stops }: LinearGradientFillSymbol, surface: Surface) {
  const { width, height } = surface.canvas;
  surface.fillStyle = gradient(stops?.stops ?? [], [0, 0], [width, 0]);
  surface.fillRect(0, 0, width, height);
}

function drawText(label: TextSymbol, surface: Surface) {
  const lines = String(label.text ?? '').split('\n');
  const fontSize = label.fontSize ?? 0;
  const font = `${fontSize}px ${label.fontFamilyName}`;
  surface.font = font;
  const widths = lines.map(text => surface.measureText(text).width);
  // Sizing a drawing clears its settings, the font too.
  surface.canvas.width = Math.max(...widths);
  surface.canvas.height = fontSize * lines.length + 2;
  surface.font = font;
  setColors(surface, label.foreground, label.borderColor, label.borderThickness);
  for (const [index, text] of lines.entries()) {
    const baseline = fontSize * (index + 1);
    surface.fillText(text, 0, baseline);
    surface.strokeText(text, 0, baseline);
  }
}
