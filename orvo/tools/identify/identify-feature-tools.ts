import type { Entity } from '../../features/entities/entity';
import { GEntityPropertyTypes } from '../../features/entities/entity-property-types';
import { geometryOf, valueUnder } from '../../features/row';
import type { Geometry } from '../../geometry/geometry';
import type { ILayer } from '../../layers/layer';
import type { RenderFeature } from '../../layers/served/render-feature';
import type { Description } from '../description';
import { SelectFeatureTool, SelectRenderFeatureTool } from '../selection/select-feature-tools';
import { anchorOf, describeShape, usual } from './describe-shape';
import { identifies } from './identifies';

type AnyFeature = Entity & { geometry?: Geometry | null; objectId?: string };

/** Tells of a feature: its values, and its size or place. */
export class IdentifyFeatureTool extends identifies(SelectFeatureTool, 'feature') {
  override onSelectFeature(layer: ILayer, feature?: AnyFeature) {
    const geometry = geometryOf(feature);
    describeShape(geometry, this.measureService, usual, shape => {
      const place = { title: '要素识别', anchor: anchorOf(geometry!), id: feature!.objectId };
      this.location(layer, place, [...this.values(feature!), ...shape]);
    });
  }

  private values(feature: AnyFeature): Description {
    const fields = feature.getFields()?.fields ?? [];
    return fields
      .filter(({ name, dataType }) => {
        return name !== 'shape' && !GEntityPropertyTypes.isGeometryType(dataType);
      })
      .map(({ name }) => [this.localize(name!), valueUnder(feature, name!)]);
  }
}

/** Tells what a vector tile says of a feature. */
export class IdentifyRenderFeatureTool extends identifies(SelectRenderFeatureTool, 'feature') {
  override onSelectFeature(layer: ILayer, feature?: object) {
    if (!feature) return;
    const drawn = feature as RenderFeature;
    const place = { title: '矢量切片渲染要素识别', anchor: drawn.getExtent().center() };
    const description: Description = drawn.getProperties().map(({ key, value }) => [key, value]);
    this.location(layer, place, description);
  }
}
