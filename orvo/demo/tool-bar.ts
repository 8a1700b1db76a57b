/*
 * Builds the bar of buttons and the list of plot symbols, and connects them to a command manager.
 * A press goes to `commandNotify.activeCommand`, which runs the command through the notifier and
 * then calls the `refresh` functions, so that the buttons and the list follow the new state. The
 * drawing tools share `drawings` and `drawLayer`, while plot tools put their results on `plots`.
 * `showToolBar` expects the map to hold a layer named `features` already, and it calls `onCreate`
 * with the services once the commands are registered.
 */
import orvo from '..';
import type { Element } from '../elements/element';
import { points } from '../geometry/drawn';
import type { Geometry } from '../geometry/geometry';
import { GeometryType } from '../geometry/geometry-type';
import type { FeatureLayer } from '../layers/feature-layer';
import type { SdkMap } from '../map/map';
import { classes, draw, samples } from '../plot/samples';
import type { Command } from '../tools';
import type { CommandContext } from '../tools/host';
import { featureTools, services, view } from './feature-tools';
import { dot, fill } from './layers';
import { roadServices, roadSymbols, roadTools, roadView } from './road-tools';

const { SimpleLineSymbol, SymbolTable } = orvo.sfs;
const { CanvasLayer, ElementLayer, GraphicSelectionSet, LayerType } = orvo.lys;
const { DraftTool, EditDrawTool, BringElementTopTool, SendElementBottomTool } = orvo.draw;
const { BoxSelectTool, SelectElementTool, SelectFeatureTool, SelectMultiTool } = orvo.interact;

const line = new SimpleLineSymbol({ width: 3 });
const area = fill('#fc6');

/**
 * `Clear drawings` names this layer and `plots` by their ids, so the ids must agree with its list.
 */
const drawings = new ElementLayer({ id: 'drawings' });
const plots = new CanvasLayer({ id: 'plots' });
/** Shows what is being drawn or edited. */
const drawLayer = new ElementLayer();

/**
 * Points get a dot and polylines a line; any other type counts as an area.
 */
function symbolFor(geometry: Geometry) {
  switch (geometry.getGeometryType()) {
    case GeometryType.Point:
      return dot('#c33');
    case GeometryType.Polyline:
      return line;
    default:
      return area;
  }
}

const looking = (geometry: Geometry): Element =>
  new orvo.ele.Element({ geometry, symbol: symbolFor(geometry) });

const draft = (geometry: Geometry) =>
  new DraftTool({ layer: drawings, drawLayer, templateElement: looking(geometry) });

/** What the bar offers, by the texts of its buttons. Tools run others by their `id`. */
const commands = (map: SdkMap, features: FeatureLayer): Record<string, Command> => ({
  'Move the map': new orvo.interact.NoopTool({ id: 'NoopTool' }),
  'Zoom in': new orvo.interact.ZoomInCommand(),
  'Zoom out': new orvo.interact.ZoomOutCommand(),
  'Whole map': new orvo.interact.FullExtentCommand(),
  'Save as PDF': new orvo.basic.ExportMapPdfCommand(),
  Point: draft(new orvo.geom.Point()),
  Line: draft(new orvo.geom.Polyline()),
  Area: draft(new orvo.geom.Polygon()),
  Box: draft(new orvo.geom.Envelope()),
  Circle: draft(new orvo.geom.Circle()),
  Ellipse: draft(new orvo.geom.Ellipse()),
  Reshape: new EditDrawTool({ layer: drawings, drawLayer }),
  'Bring to the top': new BringElementTopTool(),
  'Send to the bottom': new SendElementBottomTool(),
  'Select an element': new SelectElementTool(),
  'Select two': new SelectMultiTool({ layerTypes: [LayerType.ElementLayer], selectCount: 2 }),
  'Select a feature': new SelectFeatureTool(),
  'Select features by a box': new BoxSelectTool({
    layer: features,
    drawLayer,
    templateElement: looking(new orvo.geom.Envelope()),
  }),
  'Delete selected drawings': new orvo.basic.DeleteElementCommand({ layer: drawings }),
  'Clear drawings': new orvo.basic.ClearLayersCommand({ layerIds: ['drawings', 'plots'] }),
  'Edit plot symbols': new orvo.plot.PlotEditTool({ id: 'PlotEdit', layer: plots }),
  'Delete a plot symbol': new orvo.basic.DeleteElementCommand({ id: 'PlotDelete', layer: plots }),
  ...roadTools(map, drawLayer, looking),
  ...featureTools(features, { layer: drawings, drawLayer }, looking),
});

/** Draws a kind of plot symbol; its sample tells which parts it has. */
function plotTool([name, sample]: (typeof samples)[number]) {
  // `name` must be a key of `classes`. The sample is drawn only to learn its parts: each part
  // becomes an element with the fitting symbol, and its geometry is not passed on.
  return new orvo.plot.PlotTool({
    name,
    algorithm: new classes[name]!(),
    elements: draw(name, points(sample.points)).map(
      part => new orvo.ele.Element({ symbol: symbolFor(part) }),
    ),
    drawTemplate: looking(new orvo.geom.Polyline()),
    plotLayer: plots,
  });
}

/** Shows a bar with every tool below the map. */
export function showToolBar(map: SdkMap) {
  // `drawLayer` comes last, so what is being drawn lies above the finished drawings.
  for (const layer of [drawings, plots, drawLayer]) map.addLayer(layer);
  const manager = new orvo.cmd.CommandManager();
  const notifier = new orvo.cmd.CommandNotify({ manager });
  const bar = document.querySelector('nav')!;

  bar.after(roadView, view);

  // Holds one function for each button and one for the list of symbols; `notify` runs them all.
  const refresh: (() => void)[] = [];
  const commandNotify: CommandContext['commandNotify'] = {
    activeCommand(name, arg) {
      notifier.activeCommand(name, arg);
      // `this` is the object itself, so the method must be called on `commandNotify`; torn off, it
      // would fail here after the command has run.
      this.notify();
    },
    notify() {
      for (const show of refresh) show();
    },
  };

  const features = map.findLayer('features') as FeatureLayer;
  for (const [text, command] of Object.entries(commands(map, features))) {
    // A command with an id of its own keeps it, such as `NoopTool`; the others take the text of
    // their button.
    command.id ??= text;
    manager.add(command);
    const button = bar.appendChild(document.createElement('button'));
    button.textContent = text;
    button.onclick = () => commandNotify.activeCommand(command.id!);
    refresh.push(() => {
      button.disabled = !!command.isEnabled();
      button.ariaPressed = String(!!command.isChecked());
    });
  }

  const symbols = bar.appendChild(document.createElement('select'));
  symbols.add(new Option('Plot symbol…', ''));
  for (const sample of samples) {
    const tool = plotTool(sample);
    // The id has to equal the value of the option below. An `Option` made with a text alone has
    // that text as its value, and `onchange` passes it on as the command's name.
    tool.id = sample[0];
    manager.add(tool);
    symbols.add(new Option(sample[0]));
  }
  symbols.onchange = () => commandNotify.activeCommand(symbols.value);
  // When the chosen tool is no longer active, the list goes back to its first entry. Otherwise
  // choosing the same symbol again would not fire `change`.
  refresh.push(() => {
    const chosen = manager.getCommand(symbols.value);
    if (!chosen?.isChecked()) symbols.value = '';
  });

  const symbolTable = new SymbolTable();
  symbolTable.append('PointFeatureSelectEditSymbol', dot('#36c'));
  symbolTable.append('PointFeatureSymbol', dot('#c33'));
  symbolTable.append('TrafficDamage3', line);
  symbolTable.append('TopoPolygon1', fill('#8df'));
  symbolTable.append('PolygonQueryDraw', area);
  for (const [name, symbol] of Object.entries(roadSymbols)) symbolTable.append(name, symbol);
  // Order matters: `services` comes after `roadServices`, so its `progress` and `promptbox` win,
  // and messages of the road tools appear in `view` too. The entries that follow would replace
  // equal names from both.
  manager.onCreate({
    ...roadServices,
    ...services,
    map,
    commandNotify,
    symbolTable,
    graphicSelectionSet: new GraphicSelectionSet(),
    spatialRef: { srid: map.getSrid() },
    tooltipWare: new orvo.ext.TooltipWare({ map }),
    messagebox: {
      // `confirm` blocks until there is an answer; OK resolves the promise and Cancel rejects it.
      show: text => ({ result: confirm(text) ? Promise.resolve() : Promise.reject() }),
    },
  });
  // What a press has selected or drawn decides what is available.
  map.on('mouseup', () => commandNotify.notify());
  // Brings the buttons into their first state, before anything has been pressed.
  commandNotify.notify();
}
