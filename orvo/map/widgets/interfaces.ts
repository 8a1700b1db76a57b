/*
 * Builds base classes from lists of method names; tooltips and pop-ups share one list of five.
 */
import { interfaceOf } from '../../core/interface-of';

export class IOverlayWare extends interfaceOf(
  ...['add', 'update', 'remove', 'getCount', 'get', 'clear'],
) {}

const popups = ['clear', 'remove', 'show', 'add', 'update'];

export class ITooltipWare extends interfaceOf(...popups) {}

export class IPopupWindowWare extends interfaceOf(...popups) {}
