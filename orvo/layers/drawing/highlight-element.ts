/*
 * Puts edit handles on the layer for a selected feature and later moves them. The first call of
 * `highLight` makes them from the element and stores them in the feature's `HighLight`; further
 * calls find them there and only renew their shapes. Once `removeHandles` has deleted that member,
 * the next call makes new ones.
 */
import { SdkObject } from '../../core/sdk-object';
import type { Element } from '../../elements/element';
import { isPlain, isPlot } from '../../elements/kinds';
import type { PlotElement } from '../../elements/plot-element';
import { type Canvas, type Convertors, type DrawnFeature, unlessOdd } from './drawn-feature';
import { handlePoints } from './handle-points';
import { disc, handle } from './handles';

/** Draws the handles by which an element is edited, and moves them along with it. */
export class HighlightElement extends SdkObject {
  canvas: Canvas;
  geometryConvertor: Convertors['geometryConvertor'];
  /** How handles look, by what they move: a vertex, the whole, or its direction. */
  controlSymbol = disc('blue');
  centerSymbol = disc('red');
  rotateSymbol = disc('yellow');

  constructor(options: Pick<Convertors, 'geometryConvertor'> & { canvas: Canvas }) {
    super(options);
    this.canvas = options.canvas;
    this.geometryConvertor = options.geometryConvertor;
  }

  /** Only while the element is being edited. */
  highLight(feature?: DrawnFeature | null) {
    if (!feature?.selected) return;
    const { Element: element, HighLight: handles } = feature;
    // An empty list counts as handles too, so an element that yielded no points isn't tried again
    // until the list is removed.
    if (handles) this.highLightFeatures(handles);
    else if (isPlot(element)) this.highLightPlotElement(element);
    else if (isPlain(element)) this.highLightElement(element);
  }

  /** Puts handles where their points are now. */
  highLightFeatures(handles: DrawnFeature[]) {
    for (const handle of handles) {
      // `Geometry` is the very point that tools move, so its present coordinates are read here.
      handle.setGeometry(this.geometryConvertor.toGeometry(handle.Geometry));
    }
  }

  highLightElement(element: Element) {
    const { geometry } = element;
    if (!geometry) return;
    // A geometry that throws gets an empty list and a warning.
    const points = unlessOdd(() => handlePoints(geometry)) ?? [];
    this.drawFeature(
      this.canvas.lookup(element),
      points.map(point => handle(point, this.controlSymbol)),
    );
  }

  highLightPlotElement(element: PlotElement) {
    const { controlPoints, rotatePoint, centerPoint } = element.plot;
    const handles = controlPoints.map(point => handle(point, this.controlSymbol));
    // Three control points make five handles, a single one just its own.
    if (controlPoints.length > 1) {
      handles.push(handle(rotatePoint, this.rotateSymbol), handle(centerPoint, this.centerSymbol));
    }
    this.drawFeature(this.canvas.lookup(element), handles);
  }

  drawFeature(feature: DrawnFeature | null, handles: DrawnFeature[]) {
    if (feature) feature.HighLight = handles;
    this.canvas.getLayer()?.getSource()?.addFeatures(handles);
  }
}
