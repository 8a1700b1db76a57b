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
  /** Runs with the last module: the engine is there. */
  start?: () => void;
}

/**
 * Defines a script's modules, and last the one that publishes their classes.
 * @returns what that one does
 */
export function defineScript(name: string, script: Script): () => void {
  const modules = readModules(script.modules);
  const inner = new Set(words(script.inner));
  const outer = [...modules.keys()].filter(module => !inner.has(module));
  const valueFor = defineModules(modules, script.classes);
  declareNamespaces(script.namespaces);
  const publish = () => {
    script.start?.();
    const values = new Map(outer.map(module => [module.toLowerCase(), valueFor(module)]));
    fillNamespaces(script.namespaces, values);
    fillNamespaces(script.lateMembers ?? {}, values);
    for (const table of classTables()) {
      table.addClassCollection(script.registered.map(space => root()[space]!));
      for (const tag of script.plainTypes ?? []) table.addClass(tag, Object);
    }
  };
  define(name, [...outer, ...(script.needs ?? [])], publish);
  return publish;
}
