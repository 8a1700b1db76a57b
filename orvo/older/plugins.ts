import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { Plugin } from 'vite';

const engine = fileURLToPath(new URL('engine.ts', import.meta.url));
const mark = '\0engine:';

const script = readFileSync(fileURLToPath(import.meta.resolve('ol/dist/ol.js')), 'utf8');
const page = new Function(`${script}; return { ol };`)();
const pageHas = (place: string) =>
  place.split('.').reduce((it, name) => it?.[name], page) !== undefined;

/**
 * The map engine is the page's own. What a file imports from `ol/…` is a variable here, which gets
 * its value when the page's loader has given the engine. Its script holds less than its modules:
 * importing what a page doesn't have fails the build.
 */
export function engineFromLoader(): Plugin {
  return {
    name: 'engine-from-loader',
    enforce: 'pre',
    resolveId: id => (id.startsWith('ol/') ? mark + id : null),
    async load(id) {
      if (!id.startsWith(mark)) return null;
      const path = id.slice(mark.length);
      const place = path.replaceAll('/', '.');
      const placeOf = (name: string) => (name === 'default' ? place : `${place}.${name}`);
      const exported = Object.keys(await import(`${path}.js`));
      const names = exported.filter(name => pageHas(placeOf(name)));
      const variables = names.map((name, i) => {
        const find = `ol => ${placeOf(name)}`;
        return `let v${i} = /* @__PURE__ */ fromEngine(${find}, it => { v${i} = it; });`;
      });
      return `
        import { fromEngine } from ${JSON.stringify(engine)};
        ${variables.join('\n')}
        export { ${names.map((name, i) => `v${i} as ${name}`)} };`;
    },
  };
}

/*
 * Runs a script's parts, each when it is first asked for. Scripts share theirs through the page. One that
 * arrives before the first script waits for it; its page's loader has to know right away that it is there.
 */
const run = `(script, first, parts) => {
  const shared = (globalThis[Symbol.for('orvo 1.2.0')] ??= { parts: {}, made: {}, waiting: [] });
  Object.assign(shared.parts, parts);
  const require = name => {
    if (!shared.made[name]) shared.parts[name](require, (shared.made[name] = {}));
    return shared.made[name];
  };
  const file = name => './' + name + '.js';
  if (!shared.parts[file(first)]) {
    shared.waiting.push(script);
    define(script, [first], () => require(file(script)).publish());
    return;
  }
  for (const name of [script, ...shared.waiting.splice(0)]) {
    delete shared.made[file(name)];
    require(file(name));
  }
}`;

/**
 * Makes the bundler's files into scripts that a page reads one by one: the first also carries what
 * several need, and libraries that are run only when they are first used.
 */
export function asScripts(first: string): Plugin {
  return {
    name: 'as-scripts',
    generateBundle(_, bundle) {
      const chunks = Object.values(bundle).filter(file => file.type === 'chunk');
      const inFirst = chunks.filter(chunk => !chunk.isEntry || chunk.name === first);
      for (const entry of chunks.filter(chunk => chunk.isEntry)) {
        const parts = (entry.name === first ? inFirst : [entry]).map(
          ({ fileName, code }) =>
            `${JSON.stringify(`./${fileName}`)}(require, exports) {${code}\n}`,
        );
        entry.code = `/*! orvo 1.2.0 */\n(${run})('${entry.name}', '${first}', {${parts}});\n`;
      }
      for (const chunk of inFirst) if (!chunk.isEntry) delete bundle[chunk.fileName];
    },
  };
}
