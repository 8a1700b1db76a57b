import { lastBase } from '../../core/mix';
import type { Class } from '../../core/sdk-object';
import { type EngineBacked, engineBacked, type LayerMap } from '../engine-layer';
import type { ILayer, Listener } from '../layer';

export interface ServedLayerOptions {
  /** Zoom limits need it; `addLayer` of the map sets it. */
  map?: LayerMap | null;
}

/**
 * What layers of tiles and pictures share. `setVisible` and `setOpacity` change what the map shows;
 * writing the fields is for notes of the host, of which it tells the listeners.
 */
/* @__NO_SIDE_EFFECTS__ */
export function served<Base extends Class<ILayer>>(
  Base: Base,
): new (
  ...options: ConstructorParameters<Base>
) => InstanceType<Base> & EngineBacked {
  class Served extends (engineBacked(Base as Class<ILayer>) as Class<ILayer & EngineBacked>) {
    static readonly [lastBase] = Base;

    constructor(options?: ServedLayerOptions) {
      super(options as never);
      this.map = options?.map ?? null;
    }

    override get visible(): boolean {
      return this._visible;
    }

    override set visible(visible: boolean) {
      if (visible === this._visible) return;
      this._visible = visible;
      this.onVisible(this, visible);
    }

    override get opacity(): number {
      return this._opacity;
    }

    override set opacity(opacity: number) {
      if (opacity === this._opacity) return;
      this._opacity = opacity;
      this.onOpacity(this, opacity);
    }

    override setVisible(visible: boolean) {
      super.setVisible(visible);
      this._layer?.setVisible(visible);
    }

    override setOpacity(opacity: number) {
      super.setOpacity(opacity);
      this._layer?.setOpacity(opacity);
    }
  }
  return Served as never;
}

export interface TiledLayerOptions extends ServedLayerOptions {
  /** The levels from and to which the layer shows. */
  minZoom?: number;
  maxZoom?: number;
}

const ofLayer = ['visible', 'opacity'];

/** The same for tiles: there is nothing to pick, so that listeners of the pointer hear the map. */
/* @__NO_SIDE_EFFECTS__ */
export function tiled<Base extends Class<ILayer>>(Base: Base): ReturnType<typeof served<Base>> {
  class Tiled extends (served(Base as Class<ILayer>) as Class<ILayer & EngineBacked>) {
    static readonly [lastBase] = Base;
    /** Came before the map. */
    private waiting: { name: string; listener: Listener }[] = [];

    constructor(options: TiledLayerOptions = {}) {
      super(options as never);
      if (Number.isFinite(options.minZoom)) this._minZoom = options.minZoom;
      if (Number.isFinite(options.maxZoom)) this._maxZoom = options.maxZoom;
    }

    override showAsAsked() {
      super.showAsAsked();
      super.init();
    }

    override init() {
      super.init();
      for (const { name, listener } of this.waiting.splice(0)) this.map?.on(name, listener);
    }

    override on(name: string, listener: Listener) {
      if (ofLayer.includes(name)) super.on(name, listener);
      else if (this.map) this.map.on(name, listener);
      else this.waiting.push({ name, listener });
    }

    override un(name: string, listener: Listener) {
      if (ofLayer.includes(name)) return super.un(name, listener);
      this.waiting = this.waiting.filter(
        waiting => waiting.name !== name || waiting.listener !== listener,
      );
      this.map?.un(name, listener);
    }
  }
  return Tiled as never;
}
