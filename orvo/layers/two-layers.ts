import { addOperations } from '../core/add-operations';
import { isExactly } from '../core/by-class';
import { lastBase } from '../core/mix';
import type { Element } from '../elements/element';
import type { ElementBase } from '../elements/element-base';
import { withMembers } from '../elements/kinds';
import { PictureMarkerSymbol } from '../symbols/markers';
import { CanvasLayer } from './canvas-layer';
import { ElementLayer, type ElementLayerOptions } from './element-layer';
import type { LayerMap } from './engine-layer';
import type { Graphic } from './graphic';

/** What both layers do. */
const common = ['setVisible', 'setOpacity', 'setMinZoom', 'setMaxZoom', 'clear'] as const;

/** What the layer does that holds the element, which comes by itself or in a graphic. */
const single = [
  ...(['remove', 'showElement', 'update'] as const),
  ...(['select', 'unSelect', 'selectEdit', 'unSelectEdit'] as const),
];

/**
 * A layer with a second one, which takes the pictures that are sent to the bottom. The second is on the
 * map from the start, and so lies beneath all layers that come before the first.
 * @param isPicture whether an element may leave the first layer
 */
/* @__NO_SIDE_EFFECTS__ */
function twoLayers(Base: typeof ElementLayer, isPicture: (element: ElementBase) => boolean) {
  class Layers extends Base {
    static readonly [lastBase] = Base;
    secondLayer: ElementLayer;

    constructor(options: ElementLayerOptions & { map: LayerMap }) {
      super(options);
      this.secondLayer = new Base(options);
      options.map.map.addLayer(this.secondLayer._layer);
    }

    /** The second comes back with the first, beneath it. */
    override init() {
      super.init();
      this.secondLayer.map = this.map;
      const drawn = this.map!.map.getLayers();
      if (drawn.getArray().includes(this.secondLayer._layer)) return;
      drawn.insertAt(Math.max(drawn.getArray().indexOf(this._layer), 0), this.secondLayer._layer);
    }

    override leave() {
      super.leave();
      this.map!.map.removeLayer(this.secondLayer._layer);
    }

    hasSecond(): boolean {
      return !!this.secondLayer;
    }

    /** Elements that are only drawn, as members of another or in a newer version, count as well. */
    holderOf(element: object): ElementLayer {
      const isInFirst = super.lists(this.entryOf(element as ElementBase)) || super.lookup(element);
      return isInFirst ? this : this.secondLayer;
    }

    override lists(item: object) {
      return super.lists(item) || this.secondLayer.lists(item);
    }

    override getCount() {
      return super.getCount() + this.secondLayer.getCount();
    }

    /** The elements of the second layer come last. */
    override get(index: number) {
      return super.get(index) ?? this.secondLayer.get(index - super.getCount());
    }

    override findIndex(element: object) {
      const place = super.findIndex(element);
      if (place >= 0) return place;
      const placeInSecond = this.secondLayer.findIndex(element);
      return placeInSecond < 0 ? -1 : super.getCount() + placeInSecond;
    }

    override find(id: unknown) {
      return super.find(id) ?? this.secondLayer.find(id);
    }

    override lookup(element: object) {
      return super.lookup(element) ?? this.secondLayer.lookup(element);
    }

    override featuresAt(x: number, y: number, most?: number) {
      return [...super.featuresAt(x, y, most), ...this.secondLayer.featuresAt(x, y, most)];
    }

    bringToTop(element: ElementBase) {
      this.move(this.entryOf(element), this);
    }

    sendToBottom(element: ElementBase) {
      const whole = this.entryOf(element);
      const layer = isPicture(whole) ? this.secondLayer : this;
      this.move(whole, layer);
      // Hosts store elements in this order, and add them in it again.
      layer.elements.sort((one, other) => Number(other === whole) - Number(one === whole));
      layer.sendBottom(whole);
    }

    private move(element: ElementBase, layer: ElementLayer) {
      this.remove(element);
      layer.add(element);
      element.reset();
    }
  }

  for (const name of common) {
    addOperations(Layers, {
      [name](this: Layers, ...args: never[]) {
        Reflect.apply(Base.prototype[name], this, args);
        Reflect.apply(this.secondLayer[name], this.secondLayer, args);
      },
    });
  }
  for (const name of single) {
    addOperations(Layers, {
      [name](this: Layers, ...args: [ElementBase | Graphic, ...never[]]) {
        const [item] = args;
        const element = item && 'element' in item ? item.element : item;
        if (!element) return;
        const layer = this.holderOf(element);
        Reflect.apply(layer === this ? Base.prototype[name] : layer[name], layer, args);
      },
    });
  }
  return Layers;
}

const hasPicture = (element: ElementBase) =>
  isExactly((element as Element).symbol, PictureMarkerSymbol);

export class ElementLayerExt extends twoLayers(ElementLayer, hasPicture) {}

/** The same for plot symbols, which go as a whole. */
export class CanvasLayerExt extends twoLayers(CanvasLayer, plot =>
  withMembers(plot).some(hasPicture),
) {}
