/*
 * Runs plot algorithms, plots and plot tools on small stubs and returns plain values to compare.
 * Each case is a tuple: a description, a function that takes the namespaces it needs, and one or
 * two expected values. The tool cases call onCreate first, for the spatial reference and, in the
 * drawing cases, the map, and then feed pointer events in by hand. What the tools do is read from
 * the edited element or from what the stub layer recorded.
 */
import type { Case } from './case';

/**
 * Values for the first argument of onMouseDown, numbered like the DOM's MouseEvent.button, where 1
 * would be the middle button.
 */
const [LEFT, RIGHT] = [0, 2];

export const plots: Case[] = [
  [
    'the types of plot symbols',
    ({ algm }) =>
      [
        algm.PlotAlgorithm,
        algm.PolylineAlgorithm,
        algm.PolygonAlgorithm,
        algm.EvacuateAlgorithm,
        algm.CurveAlgorithm,
      ].map(Kind => new Kind().getType()),
    [
      '../PlotAlgorithm',
      '../../../sfs/geom/Polyline',
      '../../../sfs/geom/Polygon',
      '../PlotAlgorithm',
      'curvealgorithm',
    ],
    ['plotalgorithm', 'polyline', 'polygon', 'plotalgorithm', 'curvealgorithm'],
  ],
  [
    'the coordinate system of the handles',
    ({ algm, geom }) => {
      const plot = new algm.Plot();
      plot.setControlPoints([new geom.Point()]);
      // Of the points given here only the first carries a spatial reference, so the 4490 expected
      // of both handles has to come from that one.
      plot.update([new geom.Point({ spatialReference: 4490 }), new geom.Point({ x: 2 })]);
      return [plot.centerPoint, plot.rotatePoint].map(point => point.spatialReference);
    },
    [4490, 4490],
  ],
  [
    'the height of a sign that is dragged',
    ({ cmds, ele, geom }) => {
      const tool = new cmds.PlotEditTool({ layer: { update() {} } as never });
      tool.onCreate({ spatialRef: { srid: 3857 } } as never);
      const element = new ele.PlotElement();
      element.add(new ele.Element({ geometry: new geom.Point({ x: 1, z: 5 }) }));
      tool.editMode.beginEdit(element, new geom.Point());
      // Puts the tool straight into the dragging state, so no press has to find the element first.
      // The move then goes from x 0, where beginEdit started, to x 2, which takes the point from x
      // 1 to 3; the expected values differ only in whether z stays 5.
      Object.assign(tool, { currentPlotElement: element, mousedownFlag: true });
      tool.onMouseMove(0, false, 0, 0, 2, 0, false);
      const { x, z } = (element.elements[0] as InstanceType<typeof ele.Element>).geometry as never;
      return [x, z];
    },
    [3, 0],
    [3, 5],
  ],
  [
    'what stays of a symbol that was clicked in one place only',
    ({ cmds, ele, algm }) => {
      // Mirrors the layer: add and remove keep the set in step, so its size is the number of
      // elements still shown.
      const shown = new Set<unknown>();
      const plotLayer = {
        add: (element: unknown) => shown.add(element),
        update() {},
        remove: (element: unknown) => shown.delete(element),
      } as never;
      const algorithm = new algm.PoisonCloudHazardAlgorithm();
      const tool = new cmds.PlotTool({ algorithm, plotLayer, elements: [new ele.Element()] });
      const map = { stopDbClick() {}, resumeDbClick() {}, getPixelFromCoordinate: () => [0, 0] };
      tool.onCreate({ map, spatialRef: { srid: 3857 } } as never);
      // Both rounds use the same tool and layer. An element left over from the round that ends
      // with the right button would also be counted in the second, so 0 twice means that neither
      // leaves anything.
      return [RIGHT, LEFT].map(button => {
        tool.onMouseDown(LEFT, false, 0, 0, 0, 0, false);
        tool.onMouseDown(button, false, 0, 0, 0, 0, false);
        return shown.size;
      });
    },
    [0, 0],
  ],
  [
    'a drawing begins without the line of the one before',
    ({ cmds, ele, algm }) => {
      const drawn: unknown[] = [];
      const plotLayer = {
        // Notes the geometry at the moment of adding, because the element may be given another one
        // later in the same drawing.
        add: ({ elements: [part] }: { elements: { geometry?: unknown }[] }) =>
          drawn.push(part!.geometry),
        update() {},
        remove() {},
      } as never;
      const map = { stopDbClick() {}, resumeDbClick() {}, getPixelFromCoordinate: () => [0, 0] };
      const element = new ele.Element();
      const algorithm = new algm.PolylineAlgorithm();
      const options = { algorithm, plotLayer, elements: [element], drawTemplate: element };
      const tool = new cmds.PlotTool(options);
      tool.onCreate({ map, spatialRef: { srid: 3857 } } as never);
      // Draws twice, from x 0 to 9 and from x 50 to 59, each ended by the right button. The one
      // element is both template and part, so a line left on it by the first drawing could turn up
      // in the second.
      for (const x of [0, 50]) {
        tool.onMouseDown(0, false, 0, 0, x, 0, false);
        tool.onMouseMove(0, false, 0, 0, x + 9, 0, false);
        tool.onMouseDown(2, false, 0, 0, x + 9, 0, false);
      }
      return drawn.map(geometry => geometry ?? null);
    },
    [null, null, null, null],
  ],
];
