import { SdkObject } from '../../core/sdk-object';
import { geometryOf } from '../../features/row';
import { GeometryType } from '../../geometry/geometry-type';
import type { DrawnFeature, DrawnSource } from './drawn-feature';
import { handlePoints } from './handle-points';
import { disc, handle } from './handles';

const { Point, Envelope, Polyline, Polygon } = GeometryType;
const editable: number[] = [Point, Envelope, Polyline, Polygon];

/** What a feature or vector layer draws, with its handles. */
type Target = DrawnFeature & { highs?: DrawnFeature[] };

/** Draws the handles of what lies on a feature layer or a vector layer. */
export class HighlightGeometry extends SdkObject {
  source: DrawnSource;
  /** How handles look. */
  symbol = disc('blue');

  constructor(options: { source: DrawnSource }) {
    super(options);
    this.source = options.source;
  }

  highlight(target: Target) {
    const feature = target.Feature;
    const geometry = feature ? geometryOf(feature) : target.Vector;
    if (!geometry || !editable.includes(geometry.getGeometryType())) return;
    this.unHighlight(target);
    target.highs = handlePoints(geometry).map(point => {
      const mark = handle(point, this.symbol);
      // The layer takes what it finds under the pointer from here.
      if (feature) mark.Feature = mark.Element;
      else mark.Vector = point;
      return mark;
    });
    this.source.addFeatures(target.highs);
  }

  unHighlight(target?: Target) {
    if (!target?.highs) return;
    this.source.removeFeatures(target.highs);
    target.highs = undefined;
  }
}
