/*
 * Turns a selected element, feature or vector tile feature into a place for a tooltip and a list
 * of labelled lines. For elements and features `describeShape` receives the geometry, and the
 * tooltip is put together in its callback, so nothing shows until that runs. A vector tile feature
 * needs no measuring and is described from its own properties at once. All three paths end in
 * `location`.
 */
import type { Element } from '../../elements/element';
import type { Entity } from '../../features/entities/entity';
import { GEntityPropertyTypes } from '../../features/entities/entity-property-types';
import type { Geometry } from '../../geometry/geometry';
import type { ILayer } from '../../layers/layer';
import type { RenderFeature } from '../../layers/render-feature';
import type { Description } from '../description';
import { SelectElementTool } from '../selection/select-element-tools';
import { SelectFeatureTool, SelectRenderFeatureTool } from '../selection/select-feature-tools';
import { anchorOf, describeShape } from './describe-shape';
import { identifies } from './identifies';

/**
 * Shared by elements and features, so that both are described in the same style.
 */
const style = { decimals: 4, axes: ['X ', 'Y '] as [string, string] };

/** Tells of an element: its size or place, and what it is called. */
export class IdentifyElementTool extends identifies(SelectElementTool, 'element') {
  override onSelectElement(layer: ILayer, element?: Element) {
    // The empty object stands in for a missing element; destructuring undefined would throw, while
    // this way `describeShape` gets an undefined geometry.
    const { geometry, id, name, kind } = element ?? {};
    describeShape(geometry, this.measureService, style, shape => {
      const place = { title: '元素识别', anchor: anchorOf(geometry!), id };
      const names: Description = [
        ['id', id],
        ['name', name],
        ['kind', kind],
      ];
      this.location(layer, place, [...shape, ...names]);
    });
  }
}

/** Simple features hold their geometry; others answer it. */
type AnyFeature = Entity & {
  geometry?: Geometry | null;
  objectId?: string;
  getGeometry?(): Geometry | null | undefined;
};

/** Tells of a feature: its values, and its size or place. */
export class IdentifyFeatureTool extends identifies(SelectFeatureTool, 'feature') {
  override onSelectFeature(layer: ILayer, feature?: AnyFeature) {
    // The feature's own `geometry` comes first. Null or undefined there leads to `getGeometry`,
    // which is itself optional, so the result may still be undefined.
    const geometry = feature?.geometry ?? feature?.getGeometry?.();
    describeShape(geometry, this.measureService, style, shape => {
      const place = { title: '要素识别', anchor: anchorOf(geometry!), id: feature!.objectId };
      this.location(layer, place, [...this.values(feature!), ...shape]);
    });
  }

  private values(feature: AnyFeature): Description {
    // A feature without field information has no values to list, and its tooltip holds the shape
    // lines alone.
    const fields = feature.getFields()?.fields ?? [];
    return fields
      .filter(({ name, dataType }) => {
        // The raw geometry is no readable value, so a field is skipped for the name 'shape' or for
        // a geometry type.
        return name !== 'shape' && !GEntityPropertyTypes.isGeometryType(dataType);
      })
      .map(({ name }) => [this.localize(name!), feature.getValue(name!)]);
  }
}

/** Tells what a vector tile says of a feature. */
export class IdentifyRenderFeatureTool extends identifies(SelectRenderFeatureTool, 'feature') {
  override onSelectFeature(layer: ILayer, feature?: object) {
    if (!feature) return;
    const drawn = feature as RenderFeature;
    const place = { title: '矢量切片渲染要素识别', anchor: drawn.getExtent().center() };
    // Each property becomes one line under its own key, in the order that the tile feature gives.
    const description: Description = drawn.getProperties().map(({ key, value }) => [key, value]);
    this.location(layer, place, description);
  }
}
