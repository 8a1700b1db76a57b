import { baseName, type WindowPage } from '../common/pages.ts';

/** What a page's HTML file needs besides the page itself; addresses as the file sees them. */
export interface Assets {
  script: string;
  /** Modules that the script will ask for; fetched at once, so that none waits for another. */
  modules?: string[];
  styles?: string[];
}

const asText = (text: string) => text.replace(/[&<>"]/g, sign => `&#${sign.charCodeAt(0)};`);

const backArrow =
  '<button type="button" aria-label="返回"><svg viewBox="0 0 24 24" aria-hidden="true"><path d="M15 5l-7 7 7 7"/></svg></button>';

export function html(page: string, assets: Assets, window?: WindowPage) {
  // The header stands in the file, so that it shows before any script has run.
  const title = typeof window?.title === 'string' ? asText(window.title) : '';
  const arrow = window?.back === 'none' || window?.back === 'key' ? '' : backArrow;
  const body = window
    ? `<header class="title-bar">${arrow}<h1>${title}</h1></header>`
    : '<div id="app"></div>';
  // A script that isn't empty waits for the styles above it, and what follows waits for the script.
  return `<!doctype html>
<html lang="zh-CN">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover">
<title>${title || asText(baseName(page))}</title>
${(assets.styles ?? []).map(href => `<link rel="stylesheet" href="${href}">\n`).join('')}${(
  assets.modules ?? []
)
  .map(href => `<link rel="modulepreload" href="${href}">\n`)
  .join('')}<script>0</script>
<script type="module" src="${assets.script}"></script>
</head>
<body>${body}</body>
</html>
`;
}
