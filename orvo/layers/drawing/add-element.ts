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
import type { FeatureIndex } from './feature-index';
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
  private readonly index?: FeatureIndex;

  /** @param options `index` knows the features of what comes back */
  constructor(options: Convertors & { canvas: DrawnSource; index?: FeatureIndex }) {
    super(options);
    this.source = options.canvas;
    this.symbolConvertor = options.symbolConvertor;
    this.geometryConvertor = options.geometryConvertor;
    this.index = options.index;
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
    const features = this.bringBack(list).map(element => this.drawn(element));
    this.maxZIndex = stacked(features, this.maxZIndex);
    this.source.addFeatures(features);
  }

  addCompositeElements(groups: CompositeElement[]) {
    this.source.addFeatures(groups.map(group => featureOf(group)));
  }

  addCompositeElement(group: CompositeElement) {
    this.source.addFeature(featureOf(group));
    for (const member of group.elements) this.add(member);
  }

  /** Draws the element above those that were given places; before there are any, in order. */
  addElement(element: Element) {
    if (!this.bringBack([element]).length) return;
    const feature = this.drawn(element);
    // The engine paints gradients after all that shares their place: they would cover what is drawn on them.
    if (typeof feature.getStyle() === 'function') {
      this.maxZIndex += STEP;
      placeAt(feature, this.maxZIndex);
    }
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
    const all = this.bringBack(list.flatMap(withMembers));
    this.source.addFeatures(all.map(item => (isPlain(item) ? this.drawn(item) : featureOf(item))));
  }

  /**
   * What comes back is drawn by the feature that it had, with its place, or it would cover what lay on it.
   * @returns the others
   */
  private bringBack<Item extends ElementBase>(list: Item[]): Item[] {
    const back: DrawnFeature[] = [];
    const others = list.filter(item => {
      const feature = isPlain(item) && this.index?.take(item);
      if (feature) back.push(this.drawn(item, feature));
      return !feature;
    });
    if (back.length) this.source.addFeatures(back);
    return others;
  }

  protected drawn(element: Element, former?: DrawnFeature): DrawnFeature {
    const feature = featureOf(element, former);
    feature.Geometry = element.geometry;
    feature.setGeometry(this.geometryConvertor.toGeometry(element.geometry));
    dress(feature, element.symbol, this.symbolConvertor, zIndexOf(former));
    return feature;
  }
}

function featureOf(element: ElementBase, feature: DrawnFeature = new Feature()): DrawnFeature {
  feature.Element = element;
  if (isGroup(element)) feature.Members = [...element.elements];
  return feature;
}
