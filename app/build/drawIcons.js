// Draws the packaged pictures that must be PNG: run it after a change of device types or symbols.
import { mkdir, readFile, writeFile } from 'node:fs/promises';
import { chromium } from '@playwright/test';
import { symbolOf, symbols } from './deviceSymbols.js';

const packaged = new URL('../packaged/', import.meta.url);
const gis = new URL('script/new_gis/gisConfig/', packaged);

const svg = (width, height, content) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" fill="none" stroke="#fff" stroke-width="2.4" stroke-linecap="round" stroke-linejoin="round">${content}</svg>`;

/** A badge of 15 × 20, drawn at twice its size; radio waves mark the types that report by themselves. */
function badge(type, colour) {
  // A code such as 19210000 gets waves, and its symbol moves down from 9.2 to 12.5 to make room
  // for them.
  const networked = type.startsWith('19');
  const waves = networked ? '<path d="M9 8a9 9 0 0 1 12 0" stroke-width="2.2"/>' : '';
  const place = `translate(4.2 ${networked ? 12.5 : 9.2}) scale(.9)`;
  return svg(
    30,
    40,
    `<rect x="1" y="1" width="28" height="38" rx="6" fill="${colour}" stroke-width="1.5"/>${waves}
     <g transform="${place}">${symbols[symbolOf[type]]}</g>`,
  );
}

/**
 * The keys must equal the member names in gisConfig.json, where the loop below looks for them.
 */
const mapPictures = {
  videoIcon: svg(
    44,
    44,
    `<circle cx="22" cy="22" r="20" fill="#267eed"/><g transform="translate(10 10)">${symbols.camera}</g>`,
  ),
  alarmTransparentIcon: svg(16, 16, ''),
  buffer_drag: svg(
    32,
    20,
    '<rect x="1" y="1" width="30" height="18" rx="9" fill="#267eed"/><path d="M10 6 6 10l4 4M22 6l4 4-4 4M6 10h20"/>',
  ),
};

const noPicture = svg(
  240,
  180,
  `<path d="M0 0h240v180H0z" fill="#f3f7fd" stroke="none"/>
   <g stroke="#a9c8f2" stroke-width="4"><rect x="70" y="50" width="100" height="80" rx="8"/>
   <circle cx="98" cy="76" r="8"/><path d="m72 122 32-26 20 16 22-22 22 20"/></g>`,
);

const browser = await chromium.launch({
  executablePath: process.env.CHROME_PATH ?? '/usr/bin/chromium',
  args: ['--no-sandbox'],
});
const page = await browser.newPage();

/** The picture as a PNG data URL. */
const png = source =>
  page.evaluate(async text => {
    const image = new Image();
    // Encoded, because the # of a colour would otherwise end the address and cut the drawing off.
    image.src = `data:image/svg+xml,${encodeURIComponent(text)}`;
    // Without this wait the image might have neither size nor content when the canvas takes them.
    await image.decode();
    const canvas = document.createElement('canvas');
    canvas.width = image.width;
    canvas.height = image.height;
    canvas.getContext('2d').drawImage(image, 0, 0);
    return canvas.toDataURL('image/png');
  }, source);

/**
 * Drops the "data:image/png;base64," in front, up to the first comma.
 */
const base64 = dataUrl => dataUrl.slice(dataUrl.indexOf(',') + 1);

const types = JSON.parse(await readFile(new URL('data.json', gis), 'utf8'));

/**
 * Gives one group of badges, keyed by type code. The ending goes behind the type's name, so the
 * alarm state has texts of its own while the normal state keeps the bare names.
 */
async function icons(colour, ending) {
  const group = {};
  for (const { deviceTypeCode: code, deviceTypeName: name } of types) {
    group[code] = { icon: base64(await png(badge(code, colour))), text: name + ending };
  }
  return group;
}

const write = (name, value) => writeFile(new URL(name, gis), `${JSON.stringify(value, null, 2)}\n`);

const calltheplice = await icons('#e5342c', '_报警');
await write('deviceIcons.json', {
  deviceIcons: { calltheplice, normal: await icons('#267eed', '') },
});

// The settings file repeats its "//" members, which parsing would lose: only the pictures change.
let settings = await readFile(new URL('gisConfig.json', gis), 'utf8');
const sources = {};
for (const [name, picture] of Object.entries(mapPictures)) {
  // Keeps the whole data URL, unlike the device icons, which are stored as bare base64.
  sources[name] = await png(picture);
  // Matches from the picture's name to the opening quote of its source, without leaving that
  // object, as [^}]* stops at the first closing brace. What follows up to the next quote is
  // replaced; a name that isn't found leaves the text as it was.
  settings = settings.replace(
    new RegExp(`("${name}": \\{[^}]*"source": ")[^"]*`),
    (_, before) => before + sources[name],
  );
}
await writeFile(new URL('gisConfig.json', gis), settings);
await write('icon_Base64.json', sources);

await mkdir(new URL('img/emptyImg/', packaged), { recursive: true });
// Decoded back to bytes, since this picture is a real PNG file and not a text within JSON.
await writeFile(
  new URL('img/emptyImg/imgnone.png', packaged),
  Buffer.from(base64(await png(noPicture)), 'base64'),
);
// The open browser would keep the script from ending.
await browser.close();
