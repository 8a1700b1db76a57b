import { fileURLToPath } from 'node:url';
import type { Plugin } from 'vite';

/** The oldest browsers in which everything works. What they lack may look plainer there. */
const oldest = ['chrome92', 'ios15'];

const missing = fileURLToPath(new URL('missing.js', import.meta.url));

/** Makes a build run in the oldest browsers: by its syntax, its styles, and the functions that they lack. */
export function forOldestBrowsers(): Plugin {
  return {
    name: 'for-oldest-browsers',
    apply: 'build',
    // An entry may be an HTML file, which only by then is a script.
    enforce: 'post',
    config: () => ({ build: { target: oldest } }),
    transform(code, id) {
      return this.getModuleInfo(id)?.isEntry
        ? { code: `import ${JSON.stringify(missing)};${code}`, map: null }
        : undefined;
    },
  };
}
