import { readFile } from 'node:fs/promises';
import { build, type Rolldown } from 'vite';
import type { Class } from '../core/sdk-object';
import config from './vite.config.ts';

type Space = Record<string, Class | null>;

/** What tests see of a page that has read the older build. */
export interface Page {
  orvo: Record<string, Space>;
  /** The value of a module, made when it is first asked for. */
  get(name: string): unknown;
  /** The names of all modules; `made` has those that are made, in order. */
  names: string[];
  made: string[];
  read(script: string): void;
}

/** Builds the scripts, for `openPage` to read. */
export async function buildScripts(): Promise<Map<string, string>> {
  const { output } = (await build({
    ...config,
    configFile: false,
    logLevel: 'error',
    build: { ...config.build, write: false },
  }).then(built => [built].flat()[0])) as Rolldown.RolldownOutput;
  return new Map(output.map(file => [file.fileName, 'code' in file ? file.code : '']));
}

const engineFile = new URL('../../node_modules/ol/dist/ol.js', import.meta.url);

/** A page with a small loader of named modules, which has read the three scripts. */
export async function openPage(scripts: Map<string, string>, orvo?: object): Promise<Page> {
  const defined = new Map<string, { needs: string[]; make: (...needed: unknown[]) => unknown }>();
  const values = new Map<string, unknown>();
  const made: string[] = [];
  const define = (name: string, needs: string[], make: (...needed: unknown[]) => unknown) => {
    if (!defined.has(name)) defined.set(name, { needs, make });
  };
  const get = (name: string): unknown => {
    if (values.has(name)) return values.get(name);
    const module = defined.get(name);
    if (!module) throw new Error(`No module ${name}`);
    const needed = module.needs.map(get);
    made.push(name);
    values.set(name, module.make(...needed));
    return values.get(name);
  };
  const globals = Object.assign(Object.create(globalThis), { define, orvo });
  const run = (code: string) => new Function('globalThis', 'define', code)(globals, define);
  const read = (script: string) => run(scripts.get(`${script}.js`)!);
  for (const script of ['gis', 'commands', 'services']) read(script);
  const engine = await readFile(engineFile, 'utf8');
  // It looks at both when it loads.
  define('ol', [], () => new Function('window', 'document', `${engine}; return ol`)(globals, {}));
  return { orvo: globals.orvo, get, names: [...defined.keys()], made, read };
}
