/*
 * Brings the features of elements up to date, in one of two ways fixed at construction. With
 * updateGeo the feature gets a new shape, is tied to the element passed in and is highlighted
 * again; without it the feature is merely dressed in the current symbol. Groups pass through to
 * their members, and what has no feature is skipped.
 */
import { SdkObject } from '../../core/sdk-object';
import type { CompositeElement } from '../../elements/composite-element';
import type { Element } from '../../elements/element';
import type { ElementBase } from '../../elements/element-base';
import { isGroup, isPlain } from '../../elements/kinds';
import {
  type Canvas,
  type Convertors,
  type DrawnFeature,
  dress,
  makeRoomForText,
  zIndexOf,
} from './drawn-feature';
import { followMembers } from './follow-members';
import { HighlightElement } from './highlight-element';

/** Draws elements anew after their geometry or their symbol has changed. */
export class UpdateElement extends SdkObject {
  canvas: Canvas;
  symbolConvertor: Convertors['symbolConvertor'];
  geometryConvertor: Convertors['geometryConvertor'];
  /** Whether the geometry is new; else the symbol is. */
  updateGeo?: boolean;
  highLightElement: HighlightElement;

  constructor(options: Convertors & { canvas: Canvas; updateGeo?: boolean }) {
    super(options);
    this.canvas = options.canvas;
    this.symbolConvertor = options.symbolConvertor;
    this.geometryConvertor = options.geometryConvertor;
    this.updateGeo = options.updateGeo;
    this.highLightElement = new HighlightElement(options);
  }

  update(item?: ElementBase | null) {
    if (isPlain(item)) this.updateElement(item);
    else if (isGroup(item)) this.updateElements(item);
  }

  /**
   * The group's own highlight comes last, when its members already have their new shapes.
   */
  updateElements(group: CompositeElement) {
    followMembers(this.canvas, group);
    for (const member of group.elements) this.update(member);
    this.highLightElement.highLight(this.canvas.lookup(group));
  }

  updateElement(element: Element) {
    const feature = this.canvas.lookup(element);
    if (!feature) return;
    // A change of symbol ends here: shape, handles and the link to the element stay as they are,
    // and so does the place in the drawing order.
    if (!this.updateGeo) {
      return dress(feature, element.symbol, this.symbolConvertor, zIndexOf(feature));
    }
    // The feature carries the geometry twice: the element's own here, and below the engine's shape
    // made from it. The convertor may give no shape, and then the feature stays in the source with
    // nothing to draw.
    feature.Geometry = element.geometry;
    feature.setGeometry(this.geometryConvertor.toGeometry(element.geometry));
    makeRoomForText(feature);
    this.link(feature, element);
    this.highLightElement.highLight(feature);
  }

  /** A newer version of the element may have come in its place. */
  private link(feature: DrawnFeature, element: Element) {
    if (feature.Element === element) return;
    // The source tells the layer which features draw what.
    const source = this.canvas.getLayer()?.getSource();
    // The feature leaves while it still names the old element and returns naming the new one, so
    // what the source reports matches at both moments. Changing the name in between without this
    // would leave the old element on record.
    source?.removeFeature(feature);
    feature.Element = element;
    source?.addFeature(feature);
  }
}
