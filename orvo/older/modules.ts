import { publish } from '../core/deriving/publish';
import { isNativeClass } from '../core/sdk-object';
import { aliases } from '../namespaces/aliases';
import { connectEngine } from './engine';

/** The names of a script's modules in order, each with those of the modules that it needs. */
export type Modules = Map<string, string[]>;

declare global {
  /** Gives a module to the page's loader, which runs `make` once, when the module is first needed. */
  function define(name: string, needs: string[], make: (...needed: unknown[]) => unknown): void;
}

/**
 * Reads lines such as `classUtil curve: segment line`: what modules need, and the modules. A line
 * that is indented further goes on with the one before.
 */
export function readModules(table: string): Modules {
  const modules: Modules = new Map();
  for (const line of table.trim().split(/\n {2}(?! )/)) {
    const [needs, names] = line.split(':').map(words);
    for (const name of names!) modules.set(name, needs![0] === 'nothing' ? [] : needs!);
  }
  return modules;
}

export const words = (text: string): string[] => text.match(/\S+/g) ?? [];

/** @returns what tells a module's value */
export function defineModules(modules: Modules, classes: Record<string, unknown>) {
  const find = classFinder(modules, Object.keys(classes));
  const valueFor = (module: string) => {
    const name = find(module) ?? '';
    return published(classes[name], name);
  };
  for (const [module, needs] of modules) {
    define(module, needs, (...needed) => {
      if (needs.includes('ol')) connectEngine(needed[needs.indexOf('ol')]);
      return valueFor(module);
    });
  }
  return valueFor;
}

// Modules whose names don't tell their class.
const irregular: Record<string, string> = {
  cutrasterlayerservice: 'RestCutRasterLayerService',
  cutvectorlayerservice: 'RestCutVectorLayerService',
  deviceplayer: 'IDevicePlayer',
  deviceplayerimpl: 'DevicePlayer',
  deviceprovider: 'IDeviceProvider',
  devicetrackor: 'IDeviceTrackor',
  devicetrackorimpl: 'DeviceTrackor',
  expcommandname: 'CommandNames',
  myrendezvousareapropety: 'MyRendezvousAreProperty',
  overviewmapcontrol: 'OverviewMap',
  promise: 'TgPromise',
  restfeatureclassdesrservice: 'RestFeatureClassDesService',
};

/**
 * A module is named after its class in lower case. Where there is an `enginemap`, that is the class
 * `Map`, and `map` is its interface.
 */
function classFinder(modules: Modules, classNames: string[]) {
  const byLowerCase = new Map(classNames.map(name => [name.toLowerCase(), name]));
  const otherNames = new Map(
    Object.entries(aliases).map(([path, name]) => [path.split('.')[1]!.toLowerCase(), name]),
  );
  return (module: string): string | undefined => {
    if (module in irregular) return irregular[module];
    const name = module.toLowerCase();
    if (name.startsWith('engine')) return byLowerCase.get(name.slice('engine'.length));
    const itsInterface = byLowerCase.get(`i${name}`);
    if (modules.has(`engine${name}`)) return itsInterface;
    return byLowerCase.get(name) ?? itsInterface ?? otherNames.get(name);
  };
}

const publishedClasses = new Map<unknown, unknown>();

/** Hosts get one form of a class, however many modules it has. */
function published(value: unknown, name: string): unknown {
  if (!isNativeClass(value)) return value;
  if (!publishedClasses.has(value)) publishedClasses.set(value, publish(value, name));
  return publishedClasses.get(value);
}
