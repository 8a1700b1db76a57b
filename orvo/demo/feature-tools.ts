/*
 * Builds the demo's tools for telling, measuring, cutting and editing, together with services they
 * run on. `featureTools` returns them by the text of their button; the tool bar registers them and
 * passes `services` to the command manager. What a tool wants to show or ask goes through
 * `showView` or `promptbox` into the one `view` element, where each message replaces the last.
 */
import orvo from '..';
import type { Element } from '../elements/element';
import type { Geometry } from '../geometry/geometry';
import type { ElementLayer } from '../layers/element-layer';
import type { FeatureLayer } from '../layers/feature-layer';
import type { Command } from '../tools';
import type { CommandContext } from '../tools/host';

const { basic, ows } = orvo;
const { GFeature, GEntityPropertyTypes } = orvo.sfs;
const { Envelope, Point, Polygon, Polyline } = orvo.geom;

/** Stands for the views of a host: it names what it is handed, and asks where there is a question. */
export const view = document.createElement('output');

const showView = {
  activeView(shown: object) {
    view.replaceChildren(`A view gets: ${Object.keys(shown).join(', ')}`);
  },
  // `false` closes the question: the old buttons are removed before the check, and no new ones
  // follow.
  displayView(shown: { sureCallback(): void; cancelCallback(): void } | false) {
    view.replaceChildren();
    if (!shown) return;
    for (const [text, run] of [
      ['OK', shown.sureCallback],
      ['Cancel', shown.cancelCallback],
    ] as const) {
      const button = view.appendChild(document.createElement('button'));
      button.textContent = text;
      button.onclick = run;
    }
  },
};

const dataType = GEntityPropertyTypes.Point;

/** Shows what two areas have in common. */
class IntersectTool extends basic.TopoTool {
  /**
   * The tool is made with `selectCount: 2`, which is why both geometries are taken as present. The
   * result can be missing, and then nothing is rendered.
   */
  override topoAnalysis([one, other]: Geometry[]) {
    const common = new orvo.sfs.TopoOperation().intersect(one!, other!);
    if (common) this.render(common);
  }
}

/**
 * Tools that measure, tell of things, and work on features.
 * @param looking makes an element of a geometry
 */
export function featureTools(
  features: FeatureLayer,
  layers: { layer: ElementLayer; drawLayer: ElementLayer },
  looking: (geometry: Geometry) => Element,
): Record<string, Command> {
  const { layer, drawLayer } = layers;
  // Bundles what a drawing tool needs: both layers, the view and a template element made of the
  // geometry. `setSpatialReference` works on the geometry passed in, so each tool gets a fresh
  // one.
  const drawing = (geometry: Geometry) => {
    geometry.setSpatialReference(3857);
    return { ...layers, showView, templateElement: looking(geometry) };
  };
  // A function, so that the feature is looked up at the click and not while the tools are built,
  // when the layer may still be empty.
  const first = () => features.get(0) as InstanceType<typeof GFeature>;

  // The bar's click passes no options, so `onClick` supplies them here. The new feature takes the
  // field definitions of the first one, so the layer must hold at least one feature by then.
  class AddHydrantTool extends basic.AddFeatureTool {
    override onClick() {
      super.onClick({
        layer: features,
        entity: new GFeature({ fields: first().fields }),
        dataType,
      });
    }
  }

  // Hands over the layer's first feature to edit, looked up afresh at each click.
  class MoveHydrantTool extends basic.EditFeatureTool {
    override onClick() {
      super.onClick({ layer: features, entity: first(), dataType });
    }
  }

  return {
    'Tell of an element': new basic.IdentifyElementTool(),
    'Tell of a feature': new basic.IdentifyFeatureTool(),
    'Tell of a vector tile': new basic.IdentifyRenderFeatureTool(),
    'Ask the map service': new basic.IdentifyBaseMapTool({ layers: 'plan', showView }),
    'Measure a place': new basic.MeasureTool(drawing(new Point())),
    'Measure a line': new basic.MeasureTool(drawing(new Polyline())),
    'Measure an area': new basic.MeasureTool(drawing(new Polygon())),
    'Look around an area': new orvo.analyst.BufferTool({
      ...drawing(new Polygon()),
      inputlayer: layer,
      outputlayer: layer,
    }),
    'Cut out a picture': new basic.CutRasterLayerTool({
      ...drawing(new Envelope()),
      cutInputLayer: layer,
    }),
    'Cut out features': new basic.CutVectorLayerTool({
      ...drawing(new Polygon()),
      cutInputLayer: layer,
    }),
    'Common area of two': new IntersectTool({ layer, selectCount: 2 }),
    'Add a feature': new AddHydrantTool(drawing(new Point())),
    'Move a feature': new MoveHydrantTool({ drawLayer, showView }),
  };
}

const measure = new orvo.sfs.MeasureService({ projectService: new orvo.ext.ProjectService() });

/** Measures here; all else the demo's map service answers. */
export const services: Partial<CommandContext> = {
  progress: new orvo.gdm.IProgress(),
  promptbox: {
    error: text => view.replaceChildren(text),
    notify: text => view.replaceChildren(text),
  },
  WMSService: new ows.RestWMSService({
    url: '/orvo/service',
    http: new orvo.core.RestHttp(),
    deserializer: new orvo.core.Deserializer(),
  }),
  WTMSService: {
    // Measuring is synchronous here; `async` only wraps the result in a promise, as a remote
    // service would give it.
    length2D: async geometry => measure.length(geometry),
    area2D: async geometry =>
      Object.assign(new ows.AreaLengthResult(), {
        length: measure.length(geometry),
        area: measure.area(geometry),
      }),
  },
  cutRasterLayerService: new ows.RestCutRasterLayerService({ url: '/orvo/service/coverage' }),
};
