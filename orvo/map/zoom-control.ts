import Zoom, { type Options } from 'ol/control/Zoom';
import { SdkObject } from '../core/sdk-object';

/** Two buttons that zoom in and out: a control for `addControl`. Options that are empty or 0 get the defaults. */
export class ZoomControl extends SdkObject {
  constructor(options: Options = {}) {
    super(options);
    // biome-ignore lint/correctness/noConstructorReturn: the engine only takes controls of its own.
    return new Zoom({
      className: options.className || undefined,
      delta: options.delta || 1,
      zoomInLabel: options.zoomInLabel || '+',
      zoomOutLabel: options.zoomOutLabel || '−',
      zoomInTipLabel: options.zoomInTipLabel || 'Zoom in',
      zoomOutTipLabel: options.zoomOutTipLabel || 'Zoom out',
      duration: options.duration || 250,
      target: options.target || undefined,
    }) as never;
  }
}
