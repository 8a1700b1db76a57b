import { isExactly } from '../core/by-class';
import { CompositeElement, membersOf } from './composite-element';
import { Element } from './element';
import type { ElementBase } from './element-base';
import { PlotElement } from './plot-element';

/** Whether it is one geometry with a symbol. */
export const isPlain = (item: unknown): item is Element => isExactly(item, Element);

export const isPlot = (item: unknown): item is PlotElement => isExactly(item, PlotElement);

/** Whether it is drawn by its members: a group or a plot symbol. */
export const isGroup = (item: unknown): item is CompositeElement =>
  isExactly(item, CompositeElement) || isPlot(item);

/** The outermost group that holds an element; one in no group stands for itself. */
export const wholeOf = (item: ElementBase): ElementBase =>
  item?.parent ? wholeOf(item.parent) : item;

/** An element with all that it holds, depth first. */
export const withMembers = (item: ElementBase): ElementBase[] =>
  isGroup(item) ? [item, ...membersOf(item).flatMap(withMembers)] : [item];
