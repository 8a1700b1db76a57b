import { Guid } from '../../core/guid';
import { optional, record } from '../../core/record';

interface Place {
  x: number;
  y: number;
}

/** Which point of an element sits on its place. */
export const ToolTipPositioning = {
  BOTTOM_LEFT: 'bottom-left',
  BOTTOM_CENTER: 'bottom-center',
  BOTTOM_RIGHT: 'bottom-right',
  CENTER_LEFT: 'center-left',
  CENTER_CENTER: 'center-center',
  CENTER_RIGHT: 'center-right',
  TOP_LEFT: 'top-left',
  TOP_CENTER: 'top-center',
  TOP_RIGHT: 'top-right',
} as const;

export type Positioning = (typeof ToolTipPositioning)[keyof typeof ToolTipPositioning];

/** A page element at a place of the map; lengths in pixels. */
export class OverLay extends record({
  position: optional<Place>(),
  id: Guid.newGuid,
  element: optional<HTMLElement>(),
  offset: () => [0, 0],
  positioning: (): Positioning => 'top-left',
  /** Whether the map hears nothing of the pointer on the element. */
  stopEvent: true,
  /** Whether the map moves until the whole element shows, with `autoPanMargin` around it. */
  autoPan: false,
  autoPanAnimation: () => ({ duration: 250 }),
  autoPanMargin: 20,
}) {}

const popup = {
  anchor: optional<Place>(),
  /** HTML. */
  content: optional<string>(),
  id: Guid.newGuid,
  /** The layer that it belongs to: its tooltips are closed together. */
  layerId: optional<string | number>(),
  /** Runs when the user closes it. */
  onClose: optional<() => unknown>(),
  /** Without a title there is no button to close it. */
  title: '',
  className: optional<string>(),
};

/** A box with text at a place of the map. */
export class Tooltip extends record({
  ...popup,
  offset: optional<number[]>(),
  autoPan: false,
}) {}

export class PopupWindow extends record({ ...popup, windowPosition: optional<unknown>() }) {}
