/*
 * Hands one script definition to `defineScript`: the module list, the table of published names and
 * the classes behind them. The classes come from the shared packages, spread into one object, so
 * where two packages export the same name, the one spread later wins. The result is exported as
 * `publish`.
 */
import { SpatialRel } from '../analysis/spatial-rel';
import * as core from '../core';
import * as features from '../features';
import * as formats from '../formats';
import * as geometry from '../geometry';
import * as web from '../web';
import * as files from '../web/files/rest-file-service';
import * as meetings from '../web/meetings';
import * as places from '../web/places/older-clients';
import * as codeTables from './code-tables';
import { defineScript } from './script';
import { serviceModules } from './service-modules';
import { serviceNamespaces } from './service-namespaces';

/**
 * Each name in `inner` also stands in `serviceModules`, but none of their classes has an entry in
 * `serviceNamespaces`.
 */
export const publish = defineScript('services', {
  modules: serviceModules,
  inner: `
    promise fields field value geometrytype geometry feature enumspatialreference envelope point
    curve pointcollection path geometrycollection polycurve polyline ring polygon multipolygon
    geometryformatter featureformatter`,
  classes: {
    ...core,
    ...geometry,
    ...formats,
    ...features,
    ...web,
    ...meetings,
    ...places,
    ...files,
    ...codeTables,
    SpatialRel,
  },
  namespaces: serviceNamespaces,
  registered: ['gdb', 'network', 'plot', 'geocoder', 'topo', 'cont'],
  plainTypes: ['System.Object', 'System.Collections.Generic.Dictionary`2[[System.String'],
});
