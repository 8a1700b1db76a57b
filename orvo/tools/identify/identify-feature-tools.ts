/*
 * Shows tooltips for selected features, by one path for those with fields and a geometry and by
 * another for those out of vector tiles. The first path runs through the inherited `identify`,
 * which may have to wait for a measurement before it calls `featureDes`; field values and size
 * lines then go to `location` together. The second path measures nothing and goes to `location`
 * directly. Both carry `named` through to `showTip`.
 */
import type { Entity } from '../../features/entities/entity';
import { GEntityPropertyTypes } from '../../features/entities/entity-property-types';
import { geometryOf, valueUnder } from '../../features/row';
import type { Geometry } from '../../geometry/geometry';
import type { ILayer } from '../../layers/layer';
import type { RenderFeature } from '../../layers/served/render-feature';
import type { Description } from '../description';
import { SelectFeatureTool, SelectRenderFeatureTool } from '../selection/select-feature-tools';
import { leaveTooltips } from './host-services';
import { identifies } from './identifies';
import { anchorOf } from './shapes';
import { tellsSize } from './tells-size';

type AnyFeature = Entity & { geometry?: Geometry | null; objectId?: string };

/** Tells of a feature: its values, and its size or place. */
export class IdentifyFeatureTool extends tellsSize(SelectFeatureTool, 'feature') {
  override onSelectFeature(layer: ILayer, feature?: AnyFeature) {
    this.identify(layer, feature, false);
  }

  override onUnSelectFeature() {
    leaveTooltips(this);
  }

  featureDes(layer: ILayer, feature: AnyFeature, named: boolean, measures: string[]) {
    // Without field information the list is empty. Gaps are dropped first, because the filter
    // below destructures each field and would throw on one.
    const fields = feature.getFields()?.fields.filter(Boolean) ?? [];
    const values: Description = fields
      .filter(({ name, dataType }) => {
        // Leaves out the geometry, which `shapeDes` describes instead: a field goes if it is
        // called 'shape' or if its type is a geometry type.
        return name !== 'shape' && !GEntityPropertyTypes.isGeometryType(dataType);
      })
      .map(({ name }) => [this.localize(name!), valueUnder(feature, name!)]);
    const shape = this.shapeDes(layer, feature, named, measures);
    this.location(layer, feature, named, [...values, ...shape]);
  }

  /** Shows what there is to tell. */
  location(layer: ILayer, feature: AnyFeature, named: boolean, lines: Description) {
    const anchor = anchorOf(geometryOf(feature)!);
    const place = { title: '要素识别', anchor, id: feature.objectId };
    this.showTip(layer, place, lines, named, feature);
  }
}

/** Tells what a vector tile says of a feature. */
export class IdentifyRenderFeatureTool extends identifies(SelectRenderFeatureTool, 'feature') {
  override onSelectFeature(layer: ILayer, feature?: object) {
    // Without a feature nothing is shown, as `location` reads its extent at once.
    if (feature) this.location(layer, feature as RenderFeature, false);
  }

  override onUnSelectFeature() {
    leaveTooltips(this);
  }

  override identify(layer: ILayer, feature: object, named: boolean) {
    this.location(layer, feature as RenderFeature, named);
  }

  location(layer: ILayer, feature: RenderFeature, named: boolean) {
    // The anchor is the middle of the extent, so for a bent line it may lie beside the line.
    const place = { title: '矢量切片渲染要素识别', anchor: feature.getExtent().center() };
    const lines: Description = feature.getProperties().map(({ key, value }) => [key, value]);
    this.showTip(layer, place, lines, named, feature);
  }
}
