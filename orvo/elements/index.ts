/** Elements, attributes and graphics, and their statistics. */

export { Attribute } from './attribute';
export { AttributeSet } from './attribute-set';
export { CompositeElement } from './composite-element';
export { Element } from './element';
export { ElementBase } from './element-base';
export { PlotElement } from './plot-element';
export * from './statistics';
