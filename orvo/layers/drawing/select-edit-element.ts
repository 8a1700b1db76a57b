/*
 * Marks an element's feature as selected and passes it to the highlighter. The element's accept
 * leads to visit, which sorts by kind; plain elements and plot symbols end in the same step, and
 * other kinds are left alone.
 */
import { SdkObject } from '../../core/sdk-object';
import type { ElementBase, ElementVisitor } from '../../elements/element-base';
import { isPlain, isPlot } from '../../elements/kinds';
import type { PlotElement } from '../../elements/plot-element';
import type { Canvas, Convertors } from './drawn-feature';
import { HighlightElement } from './highlight-element';

/** Begins the editing of an element: it gets handles. */
export class SelectEditElement extends SdkObject implements ElementVisitor {
  canvas: Canvas;
  hightLightElement: HighlightElement;

  constructor(options: Pick<Convertors, 'geometryConvertor'> & { canvas: Canvas }) {
    super(options);
    this.canvas = options.canvas;
    this.hightLightElement = new HighlightElement(options);
  }

  selectEdit(element: ElementBase) {
    element.accept(this);
  }

  /** Groups other than plot symbols have no handles. */
  visit(element: ElementBase) {
    if (isPlain(element)) this.visitElement(element);
    else if (isPlot(element)) this.visitPlotElement(element);
  }

  visitPlotElement(element: PlotElement) {
    this.visitElement(element);
  }

  visitElement(element: ElementBase) {
    const feature = this.canvas.lookup(element);
    if (!feature) return;
    // The mark outlasts this call: UnselectEditElement reads it to choose the drawing order, and
    // RemoveElement resets it. An element that isn't drawn has no feature to carry it, so nothing
    // happens.
    feature.selected = true;
    this.hightLightElement.highLight(feature);
  }
}
