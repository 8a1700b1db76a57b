/*
 * Puts the command script together: the module list, the classes that fill it and the names it
 * publishes all go to defineScript. Importing it has an effect of its own, as it first defines the
 * module olclusterlayer, which passes on engineclusterlayer unchanged. The module list needs that
 * name, because clusterlayercommand depends on it.
 */
import { Facility } from '../analysis/facility';
import { SpatialRel } from '../analysis/spatial-rel';
import * as plotTools from '../plot/tools';
import * as plotCommands from '../plot/tools/plot-commands';
import * as render from '../render';
import * as tools from '../tools';
import * as clearResults from '../tools/commands/clear-results';
import { ClusterLayerCommand } from '../tools/commands/cluster-layer-command';
import * as heatAndOverlay from '../tools/commands/heat-and-overlay';
import * as olderCommands from '../tools/commands/older-commands';
import * as selectBuffer from '../tools/features/select-buffer-tools';
import * as meetingTools from '../tools/meetings';
import { SymbolEditCommand } from '../tools/symbol-edit-command';
import * as devices from '../web/devices';
import * as features from '../web/features';
import * as meetings from '../web/meetings';
import * as network from '../web/network';
import { commandModules } from './command-modules';
import { CommandNames } from './command-names';
import { commandNamespaces, lateMembers } from './command-namespaces';
import { defineScript } from './script';

// The core script has this layer under another prefix.
define('olclusterlayer', ['engineclusterlayer'], layer => layer);

/**
 * Classes are gathered by name, and where two sources share a name the later entry wins, so the
 * order of the spreads matters. The modules under inner are in the module list too, but no
 * namespace has a name that matches them. Members in lateMembers are kept apart from the
 * namespaces because they appear only once the module commands has run.
 */
export const publish = defineScript('commands', {
  modules: commandModules,
  inner: `
    queryfilter spatialfilter spatialrel baserouteparameters routeparameters
    closestfacilityparameters serviceareaparameters editmode commandname messagevisitor messagetype
    message textmessage`,
  classes: {
    ...render,
    ...devices,
    ...features,
    ...meetings,
    ...meetingTools,
    ...network,
    ...tools,
    ...olderCommands,
    ...heatAndOverlay,
    ...clearResults,
    ...selectBuffer,
    ClusterLayerCommand,
    ...plotTools,
    ...plotCommands,
    SymbolEditCommand,
    CommandNames,
    Facility,
    SpatialRel,
  },
  namespaces: commandNamespaces,
  lateMembers,
  registered: [],
});
