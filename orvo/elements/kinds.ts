import type { Class } from '../core/sdk-object';
import { CompositeElement } from './composite-element';
import { Element } from './element';
import { PlotElement } from './plot-element';

const isExactly = <T extends object>(item: unknown, Class: Class<T>): item is T =>
  !!item && Object.getPrototypeOf(item) === Class.prototype;

/** Whether it is one geometry with a symbol. */
export const isPlain = (item: unknown): item is Element => isExactly(item, Element);

export const isPlot = (item: unknown): item is PlotElement => isExactly(item, PlotElement);

/** Whether it is drawn by its members: a group or a plot symbol. */
export const isGroup = (item: unknown): item is CompositeElement =>
  isExactly(item, CompositeElement) || isPlot(item);
