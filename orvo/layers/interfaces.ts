/*
 * Binds each kind of layer to its code in `LayerType`, which the concrete layers inherit through
 * `getLayerType`, and to the names of its operations. Most classes build on `ILayer` through
 * `interfaceOf`; those drawn from a service go through `record` with the shared `served` fields,
 * which give them a `url`. A name listed here has no body here, so a change to a list has to go
 * together with the class that extends it.
 */
import { interfaceOf } from '../core/interface-of';
import { optional, record } from '../core/record';
import { ILayer } from './layer';
import { LayerType } from './layer-type';

/*
 * Each kind of layer: its code, and what every layer of the kind offers. The layers beside this file
 * supply the operations.
 */

const served = { url: optional<string>() };

export class IClusterLayer extends interfaceOf(
  ILayer,
  ...['setStyleFunc', 'add', 'addElements', 'remove', 'removeElements', 'showElement', 'update'],
  ...['find', 'getCount', 'get', 'select', 'unSelect', 'contains'],
) {
  override getLayerType() {
    return LayerType.ClusterLayer;
  }
}

export class IElementLayer extends interfaceOf(
  ILayer,
  ...['add', 'addElements', 'addGElement', 'addElementCollection', 'remove', 'showElement'],
  ...['update', 'find', 'getCount', 'get', 'select', 'unSelect', 'selectEdit', 'contains'],
  ...['unSelectEdit', 'bringTop', 'sendBottom'],
) {
  /**
   * The return type is plain `number`, so a subclass may answer a different code and still be a
   * valid override.
   */
  override getLayerType(): number {
    return LayerType.ElementLayer;
  }
}

export class IFeatureLayer extends interfaceOf(
  ILayer,
  ...['add', 'addFeatures', 'remove', 'update', 'find', 'getCount', 'get', 'render', 'unRender'],
  ...['selectEdit', 'unSelectEdit', 'boxSelect', 'getExtent'],
) {
  override getLayerType() {
    return LayerType.FeatureLayer;
  }
}

/**
 * No operation is named: a group has only its code beyond what `ILayer` gives.
 */
export class IGroupLayer extends interfaceOf(ILayer) {
  override getLayerType() {
    return LayerType.GroupLayer;
  }
}

export class IHeatMapLayer extends interfaceOf(
  ILayer,
  ...['add', 'addHeats', 'remove', 'update', 'get', 'getCount', 'getBlur', 'setBlur', 'getRadius'],
  ...['setRadius', 'setGradient', 'getGradient'],
) {
  override getLayerType() {
    return LayerType.HeatMapLayer;
  }
}

export class IImageLayer extends record(ILayer, served) {
  override getLayerType() {
    return LayerType.ImageLayer;
  }
}

/** No map layer is of its kind: it answers no code. */
export class IPatternLayer extends interfaceOf(
  ILayer,
  ...['add', 'update', 'remove', 'find', 'hitTest', 'getCount', 'get', 'clear'],
) {}

export class ITileLayer extends record(ILayer, served) {
  override getLayerType(): number {
    return LayerType.TileLayer;
  }
}

export class IVectorLayer extends interfaceOf(
  ILayer,
  ...['add', 'remove', 'update', 'getCount', 'get', 'selectEdit', 'unSelectEdit'],
) {
  override getLayerType() {
    return LayerType.VectorLayer;
  }
}

/**
 * Both ways combined: `record` adds the `url` to the layer base first, and the operations are then
 * named on top of that result.
 */
export class IVectorTileLayer extends interfaceOf(
  record(ILayer, served),
  ...['render', 'unRender'],
) {
  override getLayerType() {
    return LayerType.VectorTileLayer;
  }
}

/**
 * The first argument is already the name of an operation, not a base class: a creator is no layer
 * and has no code.
 */
export class ILayerCreator extends interfaceOf('createLayer') {}
