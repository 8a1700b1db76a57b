import type { Extent } from 'ol/extent';
import EngineImageLayer from 'ol/layer/Image';
import type ImageSource from 'ol/source/Image';
import Static from 'ol/source/ImageStatic';
import ImageWMS from 'ol/source/ImageWMS';
import type { Envelope } from '../../geometry/envelope';
import { IImageLayer } from '../interfaces';
import { ImageType } from '../layer-type';
import { SourceType } from '../sources/source-type';
import { extentOf } from '../sources/tile-grid';
import { type ServedLayerOptions, served } from './served';

interface Picture {
  /** A code of `ImageType`, or the one of `SourceType` for the same. */
  imageType?: number;
  /** Of the picture or the WMS. */
  url?: string;
  /** What a fixed picture covers, in map units. */
  extent?: Extent | Envelope;
  /** How pictures from elsewhere are asked for, as in HTML; null leaves it out. */
  crossOrigin?: string | null;
  /** For WMS: names, joined by commas. */
  layers?: string;
  tiled?: boolean;
}

type Options = ConstructorParameters<typeof IImageLayer>[0] & ServedLayerOptions & Picture;

/** Shows one picture: a fixed one, such as a floor plan, or what a WMS draws of the visible part. */
export class ImageLayer extends served(IImageLayer) {
  declare _layer: EngineImageLayer<ImageSource>;

  constructor(options: Options = {}) {
    super(options);
    this._layer = new EngineImageLayer();
    this.setSource(options);
    this.showAsAsked();
  }

  /** Shows another picture; none for kinds that aren't known. */
  override setSource(picture: Picture) {
    this._layer.setSource(sourceOf(picture));
  }
}

function sourceOf({ imageType, url = '', extent, crossOrigin, layers, tiled }: Picture) {
  switch (imageType) {
    case ImageType.ImageWMS:
    case SourceType.ImageWMS:
      return new ImageWMS({
        url,
        crossOrigin,
        ratio: 1,
        params: { LAYERS: layers, TILED: tiled, VERSION: '1.1.1' },
      });
    case ImageType.ImageStatic:
    case SourceType.ImageStatic: {
      const imageExtent = extentOf(extent);
      // Without a place, every frame of the whole map would fail.
      if (!imageExtent) return null;
      return new Static({
        url,
        imageExtent,
        crossOrigin: crossOrigin === undefined ? '' : crossOrigin,
      });
    }
    default:
      return null;
  }
}
