/*
 * Hands the SDK's classes and the module tables to `defineScript` as soon as the script is read,
 * which defines the modules and leaves the namespaces with null members. The classes reach the
 * namespaces and the class tables only when the page's loader makes the module `gis`, after
 * everything that it needs. Modules find their class by its exported name in lower case, so a
 * renamed export can leave its module without a value.
 */
import * as animation from '../animation';
import * as core from '../core';
import * as elements from '../elements';
import * as features from '../features';
import * as formats from '../formats';
import * as geometry from '../geometry';
import * as layers from '../layers';
import { CanvasLayerExt, ElementLayerExt } from '../layers/two-layers';
import * as map from '../map';
import { knowProjections } from '../map/engine-projections';
import * as measure from '../measure';
import * as plot from '../plot';
import * as render from '../render';
import * as olderRenderers from '../render/older-renderers';
import { VectorTileRenderer } from '../render/vector-tile-renderer';
import * as symbols from '../symbols';
import { CommandBase, ToolBase } from '../tools/command-base';
import { CommandManager } from '../tools/command-manager';
import { CommandNotify } from '../tools/command-notify';
import * as codeTables from './code-tables';
import { coreModules } from './core-modules';
import { coreNamespaces, lateMembers } from './core-namespaces';
import { plotModules } from './plot-modules';
import { defineScript } from './script';

// The two tables are joined as text: `plotModules` starts with a line break and two spaces, which
// is how `readModules` tells a new entry from a continued one. `ol` in `needs` has the engine made
// before `start` runs.
defineScript('gis', {
  modules: coreModules + plotModules,
  inner: `
    guid gmath classUtil hashmap engineaddelement engineremoveelement highlightelement
    selecteditelement selectelement unselecteditelement highlightgeometry storage animationcreator
    animationclip animationstate engineanimationclip animation engineanimation animationeffects
    engineflashanimation enginespreadanimation engineslideanimation engineanimationcreator
    animationparameter flashparameter spreadparameter slideparameter`,
  needs: ['ol'],
  classes: {
    ...core,
    ...geometry,
    ...formats,
    ...features,
    ...symbols,
    ...elements,
    ...measure,
    ...render,
    ...olderRenderers,
    ...layers,
    ...map,
    ...animation,
    ...plot,
    ...codeTables,
    CommandBase,
    ToolBase,
    CommandManager,
    CommandNotify,
    VectorTileRenderer,
    ElementLayerExt,
    CanvasLayerExt,
  },
  namespaces: coreNamespaces,
  lateMembers,
  registered: ['geom', 'ele', 'syms', 'fea', 'algm'],
  // Pages use them with the engine itself.
  start: knowProjections,
});
