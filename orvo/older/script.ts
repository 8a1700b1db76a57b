import { defineModules, readModules, words } from './modules';
import { classTables, declareNamespaces, fillNamespaces, root } from './namespaces';

interface Script {
  /** Lines for `readModules`. */
  modules: string;
  /** Modules that are made only for others: no namespace publishes them. */
  inner: string;
  /** What the last module needs besides the script's own. */
  needs?: string[];
  classes: Record<string, unknown>;
  namespaces: Record<string, string[]>;
  /** Members that are there only once the last module has run. */
  lateMembers?: Record<string, string[]>;
  /** The namespaces whose classes are rebuilt from the answers of services. */
  registered: string[];
  /** Tags of services that stand for plain records. */
  plainTypes?: string[];
}

/** Defines a script's modules, and last the one that publishes their classes. */
export function defineScript(name: string, script: Script) {
  const modules = readModules(script.modules);
  const inner = new Set(words(script.inner));
  const needs = [...modules.keys()].filter(module => !inner.has(module));
  needs.push(...(script.needs ?? []));
  defineModules(modules, script.classes);
  declareNamespaces(script.namespaces);
  define(name, needs, (...needed) => {
    const values = new Map(needs.map((module, i) => [module.toLowerCase(), needed[i]]));
    fillNamespaces(script.namespaces, values);
    fillNamespaces(script.lateMembers ?? {}, values);
    for (const table of classTables()) {
      table.addClassCollection(script.registered.map(space => root()[space]!));
      for (const tag of script.plainTypes ?? []) table.addClass(tag, Object);
    }
  });
}
