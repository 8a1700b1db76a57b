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

/** The group that an element is in. Its link to one may be older: it stays when the element leaves. */
export const groupOf = (item: ElementBase): CompositeElement | undefined =>
  isGroup(item.parent) && item.parent.elements.includes(item) ? item.parent : undefined;

/** An element with all that it holds, depth first. */
export const withMembers = (item: ElementBase): ElementBase[] =>
  isGroup(item) ? [item, ...membersOf(item).flatMap(withMembers)] : [item];
