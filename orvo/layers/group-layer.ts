import LayerGroup from 'ol/layer/Group';
import { type EngineBacked, engineBacked } from './engine-layer';
import { IGroupLayer } from './interfaces';
import type { ILayer } from './layer';
import type { ServedLayerOptions } from './served/served';

type Member = ILayer & Partial<EngineBacked> & { showBeside?(shown: boolean): void };

type Options = ConstructorParameters<typeof IGroupLayer>[0] &
  ServedLayerOptions & {
    /** From the lowest up. The group goes on with the very list. */
    layers?: Member[];
  };

/** Shows, hides and fades several layers together. */
export class GroupLayer extends engineBacked(IGroupLayer) {
  declare _layer: LayerGroup;
  groupLayers: Member[];

  constructor(options: Options = {}) {
    super(options);
    this.groupLayers = options.layers ?? [];
    // Hosts leave out members by a condition.
    const { groupLayers: members } = this;
    members.splice(0, members.length, ...members.filter(Boolean));
    this._layer = new LayerGroup();
    this.map = options.map ?? null;
    this.showAsAsked();
    this.setZIndex(this._zIndex);
    this.setLayers(this.groupLayers);
  }

  /** The members are on the map with their group. */
  override init() {
    super.init();
    for (const layer of this.groupLayers) this.welcome(layer);
  }

  private welcome(layer: Member) {
    if (!this.map) return;
    if ('map' in layer) layer.map = this.map;
    layer.init();
    if (!this.visible) layer.showBeside?.(false);
  }

  override leave() {
    super.leave();
    for (const layer of this.groupLayers) layer.leave?.();
  }

  override onVisible(group: ILayer, visible: boolean) {
    super.onVisible(group, visible);
    this.showBeside(visible);
  }

  /** The engine hides the members, but not what stands beside them, such as charts. */
  showBeside(shown: boolean) {
    // None yet while the base is made.
    for (const layer of this.groupLayers ?? []) layer.showBeside?.(shown && !!layer.visible);
  }

  /** Draws other layers instead of the members, which stay members. */
  setLayers(layers: Member[]) {
    const drawn = this._layer.getLayers();
    drawn.clear();
    drawn.extend([...new Set(layers.flatMap(layer => layer?.getLayer() ?? []))]);
  }

  addLayer(layer?: Member | null) {
    this.insertLayer(this.groupLayers.length, layer);
  }

  insertLayer(index: number, layer?: Member | null) {
    if (!layer) return;
    this.groupLayers.splice(index, 0, layer);
    const drawn = layer.getLayer();
    const others = this._layer.getLayers();
    // The engine refuses a layer that it shows already.
    if (drawn && !others.getArray().includes(drawn)) {
      // Other layers than the members may be drawn, and fewer.
      others.insertAt(Math.min(index, others.getLength()), drawn);
    }
    this.welcome(layer);
  }

  /** The place of a member, or -1. */
  indexOfLayer(layer: Member): number {
    return this.groupLayers.indexOf(layer);
  }

  removeLayer(layer: Member) {
    const place = this.indexOfLayer(layer);
    if (place < 0) return;
    this.groupLayers.splice(place, 1);
    const drawn = layer.getLayer();
    if (drawn) this._layer.getLayers().remove(drawn);
    layer.leave?.();
  }

  removeAllLayers() {
    this._layer.getLayers().clear();
    for (const layer of this.groupLayers.splice(0)) layer.leave?.();
  }

  getCount(): number {
    return this.groupLayers.length;
  }

  /** Gives the members the same place, so that their own order decides. */
  override setZIndex(zIndex: number) {
    super.setZIndex(zIndex);
    for (const layer of this.groupLayers) layer.setZIndex(zIndex);
  }
}
