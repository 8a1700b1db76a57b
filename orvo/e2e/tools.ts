/*
 * Sets the page up for tests of tools: a map with two layers, a selection, and a host object that
 * commands are created with. All of it is kept as globals of the page, so that later calls of
 * `evaluate` can reach it. Tests then start a tool with `use`, which goes through `register`.
 */
import type { Page } from '@playwright/test';
import type { Command, Tool } from '../tools';
import type { CommandContext } from '../tools/host';
import { openMap } from './sdk';

declare global {
  var layer: InstanceType<typeof orvo.lys.ElementLayer>;
  /** Shows what tools draw. */
  var drawLayer: InstanceType<typeof orvo.lys.ElementLayer>;
  var selection: InstanceType<typeof orvo.lys.GraphicSelectionSet>;
  /** What the host offers to its commands. */
  var host: Partial<CommandContext>;
  var register: (...commands: Command[]) => void;
  /** Registers a tool, and runs it. */
  var use: (tool: Tool, arg?: object) => void;
}

/** Opens a map with a layer, and a host for tools. */
export async function openTools(page: Page) {
  // Comes first, since the code below uses the global `map`.
  await openMap(page);
  await page.evaluate(() => {
    const { CommandManager, CommandNotify } = orvo.cmd;
    const { ElementLayer, GraphicSelectionSet } = orvo.lys;
    globalThis.layer = new ElementLayer({ id: 'plan' });
    globalThis.drawLayer = new ElementLayer();
    globalThis.selection = new GraphicSelectionSet();
    // The order counts: tests expect a press to find what lies on `layer` before `drawLayer`.
    map.addLayer(layer);
    map.addLayer(drawLayer);
    const { SimpleFillsymbol, SimpleLinesymbol, SymbolTable } = orvo.syms;
    const symbolTable = new SymbolTable();
    symbolTable.append('PolygonQueryDraw', new SimpleFillsymbol());
    symbolTable.append('TrafficDamage3', new SimpleLinesymbol());
    const manager = new CommandManager();
    // The message box answers at once, so a command that waits for its result goes on.
    globalThis.host = {
      map,
      symbolTable,
      commandNotify: new CommandNotify({ manager }),
      graphicSelectionSet: selection,
      spatialRef: { srid: 3857 },
      tooltipWare: new orvo.ext.TooltipWare({ map }),
      messagebox: { show: () => ({ result: Promise.resolve() }) },
    };
    globalThis.register = (...commands) => {
      for (const command of commands) manager.add(command);
      manager.onCreate(host);
    };
    globalThis.use = (tool, arg) => {
      register(Object.assign(tool, { id: 'tool' }));
      tool.onClick(arg);
    };
    // Has to follow the host, which `register` hands to the manager.
    register(new orvo.cmds.NoopTool({ id: 'NoopTool' }));
  });
}
