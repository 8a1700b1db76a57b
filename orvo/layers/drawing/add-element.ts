import Feature from 'ol/Feature';
import { SdkObject } from '../../core/sdk-object';
import type { CompositeElement } from '../../elements/composite-element';
import type { Element } from '../../elements/element';
import type { ElementBase } from '../../elements/element-base';
import { isGroup, isPlain, withMembers } from '../../elements/kinds';
import {
  type Convertors,
  type DrawnFeature,
  type DrawnSource,
  dress,
  placeAt,
  zIndexOf,
} from './drawn-feature';
import { STEP, stacked } from './stacking';

/**
 * Makes the engine's features of elements. A group gets one without a shape beside those of its
 * members.
 */
export class AddElement extends SdkObject {
  source: DrawnSource;
  symbolConvertor: Convertors['symbolConvertor'];
  geometryConvertor: Convertors['geometryConvertor'];
  /** The highest and the lowest place in the drawing order that an element was given. */
  maxZIndex = 1;
  minZIndex = -1;
  /** The place of those that came one by one since the highest was given to others. */
  private shared?: number;

  constructor(options: Convertors & { canvas: DrawnSource }) {
    super(options);
    this.source = options.canvas;
    this.symbolConvertor = options.symbolConvertor;
    this.geometryConvertor = options.geometryConvertor;
  }

  add(item?: ElementBase | null) {
    if (isPlain(item)) this.addElement(item);
    else if (isGroup(item)) this.addCompositeElement(item);
  }

  /** @param single whether all are plain elements */
  addElements(list?: ElementBase[] | null, single?: boolean) {
    if (!list) return;
    if (single) return this.addSingleElements(list as Element[]);
    const all = list.flatMap(withMembers);
    const plain = all.filter(isPlain);
    const groups = all.filter(isGroup);
    if (plain.length) this.addSingleElements(plain);
    if (groups.length) this.addCompositeElements(groups);
  }

  /** Draws each element above the one before. */
  addSingleElements(list?: Element[] | null) {
    if (!list) return;
    const features = list.map(element => this.drawn(element));
    this.maxZIndex = stacked(features, this.maxZIndex);
    this.source.addFeatures(features);
  }

  addCompositeElements(groups: CompositeElement[]) {
    this.source.addFeatures(groups.map(featureOf));
  }

  addCompositeElement(group: CompositeElement) {
    this.source.addFeature(featureOf(group));
    for (const member of group.elements) this.add(member);
  }

  /** Draws the element above those that were given places; before there are any, in order. */
  addElement(element: Element) {
    const feature = this.drawn(element);
    // A style that several elements share keeps its place, or all of them would move.
    if (this.maxZIndex > 1 && zIndexOf(feature) === undefined) {
      // A place for each would make the map slow.
      if (this.shared !== this.maxZIndex) this.shared = this.maxZIndex += STEP;
      placeAt(feature, this.shared);
    }
    this.source.addFeature(feature);
  }

  /** Draws many at once, with the groups among them, at the places that their symbols have. */
  addInPlace(list: ElementBase[]) {
    const all = list.flatMap(withMembers);
    this.source.addFeatures(all.map(item => (isPlain(item) ? this.drawn(item) : featureOf(item))));
  }

  protected drawn(element: Element): DrawnFeature {
    const feature = featureOf(element);
    feature.Geometry = element.geometry;
    feature.setGeometry(this.geometryConvertor.toGeometry(element.geometry));
    dress(feature, element.symbol, this.symbolConvertor);
    return feature;
  }
}

function featureOf(element: ElementBase): DrawnFeature {
  const feature: DrawnFeature = new Feature();
  feature.Element = element;
  if (isGroup(element)) feature.Members = [...element.elements];
  return feature;
}
