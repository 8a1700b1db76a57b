import { createHash } from 'node:crypto';
import type { Rolldown } from 'vite';

/** What a page loads at its start. */
export interface BuiltPage {
  /** The page's own script. */
  script: string;
  modules: string[];
  styles: string[];
}

/** Takes each page's own script out of what was built, with the names of the files that it needs. */
export function takePages(bundle: Rolldown.OutputBundle): Map<string, BuiltPage> {
  const pages = new Map<string, BuiltPage>();
  const entries = Object.values(bundle).filter(part => part.type === 'chunk' && part.isEntry);
  for (const entry of entries as Rolldown.OutputChunk[]) {
    const { name, fileName, code, exports } = entry;
    if (exports.length) throw new Error(`Another file needs ${fileName}, which is to be in a page`);
    const needed = new Set<Rolldown.OutputChunk>();
    const visit = (chunk: Rolldown.OutputChunk) => {
      for (const file of chunk.imports) {
        const part = bundle[file];
        if (part?.type !== 'chunk' || needed.has(part)) continue;
        needed.add(part);
        visit(part);
      }
    };
    visit(entry);
    const styles = [...needed, entry].flatMap(chunk => [
      ...(chunk.viteMetadata?.importedCss ?? []),
    ]);
    pages.set(name, {
      script: code.trim(),
      modules: Array.from(needed, chunk => chunk.fileName),
      styles: [...new Set(styles)],
    });
    delete bundle[fileName];
  }
  return pages;
}

/** Leaves only the style files that a page or a script names. */
export function dropUnusedStyles(bundle: Rolldown.OutputBundle, pages: string[]) {
  const parts = Object.values(bundle);
  const texts = [...pages, ...parts.map(part => (part.type === 'chunk' ? part.code : ''))];
  for (const { fileName } of parts) {
    if (!fileName.endsWith('.css') || texts.some(text => text.includes(fileName))) continue;
    delete bundle[fileName];
  }
}

/**
 * Fonts within styles would hold up every page: makes them files, which a page fetches when it shows
 * one of their signs. Gives the files' names.
 */
export function extractFonts(
  build: Rolldown.PluginContext,
  bundle: Rolldown.OutputBundle,
): string[] {
  const fonts: string[] = [];
  const extract = (_: string, data: string) => {
    const source = Buffer.from(data, 'base64');
    const name = `font-${createHash('md5').update(source).digest('base64url').slice(0, 8)}.woff2`;
    build.emitFile({ type: 'asset', fileName: `css/${name}`, source });
    fonts.push(`css/${name}`);
    return `src:url(${name}) format("woff2")`;
  };
  for (const part of Object.values(bundle)) {
    if (part.type !== 'asset' || !part.fileName.endsWith('.css')) continue;
    part.source = String(part.source).replace(
      /src:url\(data:font\/woff2[^,]*,([^)]+)\)[^;}]*/g,
      extract,
    );
  }
  return fonts;
}
