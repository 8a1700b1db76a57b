import { createCanvasContext2D } from 'ol/dom';
import { DEVICE_PIXEL_RATIO } from 'ol/has';
import { load } from 'ol/Image';
import Fill from 'ol/style/Fill';
import Style from 'ol/style/Style';
import { white } from '../color';
import type { PatternMarkerFillSymbol, SimpleFillSymbol } from '../fills';
import type { PictureMarkerSymbol } from '../markers';
import type { FillSymbol } from '../symbol';
import { stroke } from './stroke';

const almostBlack = [1, 0, 0, 1];

/** Fill and border of an area. */
export const areaColors = (area: FillSymbol) => ({
  fill: new Fill({ color: (area as SimpleFillSymbol).fillColor?.toArray() ?? almostBlack }),
  stroke: stroke(area.borderColor, area.borderThickness, area.style),
});

/** An area of tiles, each with the picture in its middle. */
export function patternStyle(area: PatternMarkerFillSymbol): Style {
  const tile = createCanvasContext2D(
    area.width * DEVICE_PIXEL_RATIO,
    area.height * DEVICE_PIXEL_RATIO,
  ) as CanvasRenderingContext2D;
  tile.fillStyle = (area.backGround ?? white()).toHexExcludeAlpha();
  tile.fillRect(0, 0, tile.canvas.width, tile.canvas.height);

  const colors = areaColors(area);
  let loading = true;
  const ready = drawInMiddle(tile, area.marker)
    .catch(() => {}) // Without the picture the background is left.
    .then(() => {
      colors.fill.setColor(tile.createPattern(tile.canvas, 'repeat'));
      loading = false;
    });
  // The engine asks for these, and draws the area again when the pattern is there.
  Object.assign(colors.fill, { loading: () => loading, ready: () => ready });
  return new Style(colors);
}

async function drawInMiddle(tile: CanvasRenderingContext2D, marker?: PictureMarkerSymbol) {
  if (!marker?.source) return;
  const picture = await load(new Image(), marker.source);
  const width = (marker.width || picture.width) * DEVICE_PIXEL_RATIO;
  const height = (marker.height || picture.height) * DEVICE_PIXEL_RATIO;
  const { canvas } = tile;
  tile.drawImage(picture, (canvas.width - width) / 2, (canvas.height - height) / 2, width, height);
}
