import { baseName, type WindowPage } from '../common/pages.ts';

/** What a page's HTML file needs besides the page itself; addresses as the file sees them. */
export interface Assets {
  /** The page's own script, or while developing its address. */
  script: string | { src: string };
  /** Modules that the script will ask for; fetched at once, so that none waits for another. */
  modules?: string[];
  styles?: ({ href: string } | { text: string })[];
}

const asText = (text: string) => text.replace(/[&<>"]/g, sign => `&#${sign.charCodeAt(0)};`);

const backArrow =
  '<button type="button" aria-label="返回"><svg viewBox="0 0 24 24" aria-hidden="true"><path d="M15 5l-7 7 7 7"/></svg></button>';

const lines = (...parts: (string | string[])[]) => parts.flat().filter(Boolean).join('\n');

export function html(
  page: string,
  { script, modules = [], styles = [] }: Assets,
  window?: WindowPage,
) {
  // The header stands in the file, so that it shows before any script has run.
  const title = typeof window?.title === 'string' ? asText(window.title) : '';
  const arrow = window?.back === 'none' || window?.back === 'key' ? '' : backArrow;
  return lines(
    '<!doctype html>',
    '<html lang="zh-CN">',
    '<head>',
    '<meta charset="utf-8">',
    '<meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover">',
    `<title>${title || asText(baseName(page))}</title>`,
    styles.map(style =>
      'href' in style
        ? `<link rel="stylesheet" href="${style.href}">`
        : `<style>${style.text}</style>`,
    ),
    modules.map(href => `<link rel="modulepreload" href="${href}">`),
    // Older browsers run modules before the styles have come, but not before a script that waits for them.
    '<script>0</script>',
    typeof script === 'string'
      ? `<script type="module">${script.replaceAll('</script', '<\\/script')}</script>`
      : `<script type="module" src="${script.src}"></script>`,
    '</head>',
    window
      ? `<body><header class="title-bar">${arrow}<h1>${title}</h1></header></body>`
      : '<body><div id="app"></div></body>',
    '</html>',
    '',
  );
}
