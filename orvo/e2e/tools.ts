import type { Page } from '@playwright/test';
import type { Tool } from '../tools';
import { openMap } from './sdk';

declare global {
  var layer: InstanceType<typeof orvo.lys.ElementLayer>;
  /** Shows what tools draw. */
  var drawLayer: InstanceType<typeof orvo.lys.ElementLayer>;
  var selection: InstanceType<typeof orvo.lys.GraphicSelectionSet>;
  /** Hands a tool what a host offers, and runs it. */
  var use: (tool: Tool) => void;
}

/** Opens a map with a layer, and a host for tools. */
export async function openTools(page: Page) {
  await openMap(page);
  await page.evaluate(() => {
    const { CommandManager, CommandNotify } = orvo.cmd;
    const { ElementLayer, GraphicSelectionSet } = orvo.lys;
    globalThis.layer = new ElementLayer({ id: 'plan' });
    globalThis.drawLayer = new ElementLayer();
    globalThis.selection = new GraphicSelectionSet();
    map.addLayer(layer);
    map.addLayer(drawLayer);
    const symbolTable = new orvo.sfs.SymbolTable();
    symbolTable.append('PolygonQueryDraw', new orvo.sfs.SimpleFillSymbol());
    symbolTable.append('TrafficDamage3', new orvo.sfs.SimpleLineSymbol());
    const manager = new CommandManager();
    manager.add(new orvo.cmds.NoopTool({ id: 'NoopTool' }));
    const host = {
      map,
      symbolTable,
      commandNotify: new CommandNotify({ manager }),
      graphicSelectionSet: selection,
      spatialRef: { srid: 3857 },
    };
    globalThis.use = tool => {
      manager.add(Object.assign(tool, { id: 'tool' }));
      manager.onCreate(host);
      tool.onClick();
    };
  });
}
