/*
 * Checks what symbols, labels, charts and class breaks start with and what they turn into. Symbols
 * are reduced to the names of the fields they serialize, while the other cases read properties or
 * finished output directly. Nothing is drawn, so the chart gets an empty object for its element.
 */
import type { Case } from './case';

/**
 * The round trip through JSON drops fields that are undefined and applies any toJSON, so only
 * names that would really be sent remain. Sorting makes the order of assignment irrelevant.
 */
const sent = (record: object) => {
  const { $type, ...fields } = JSON.parse(JSON.stringify(record));
  return Object.keys(fields).sort().join(' ');
};

/** An element for the charts: there is no page. */
const canvas = {} as HTMLElement;
const fields = ['a', 'b', 'c'].map(name => ({ name, alias: name.toUpperCase() }));

export const symbols: Case[] = [
  [
    'what bases of symbols send',
    ({ syms }) => [new syms.LineSymbol(), new syms.FillSymbol()].map(sent),
    ['width', 'borderColor borderThickness opacity style'],
    ['color width', 'borderColor borderThickness opacity'],
  ],
  [
    'what areas and lines send',
    ({ syms }) => [new syms.SimpleFillsymbol(), new syms.SimpleLinesymbol()].map(sent),
    ['borderColor borderThickness fillColor opacity style', 'color style width'],
  ],
  [
    'what markers start with',
    ({ syms }) => {
      const { offsetX, style, size } = new syms.SimpleMarkersymbol();
      return [offsetX, style, size];
    },
    [0, 'circle', 5],
    [undefined, undefined, 5],
  ],
  [
    'what texts start with',
    ({ syms }) => {
      // The colour may be missing, as the second expected value has it, hence the optional call.
      const { foreground, borderThickness } = new syms.TextSymbol();
      return [foreground?.toHex(), borderThickness];
    },
    ['#ff000000', undefined],
    [undefined, 3],
  ],
  [
    'markers keep their offsets in copies',
    ({ syms }) => new syms.SimpleMarkersymbol({ offsetX: 4 }).copy().offsetX,
    4,
  ],
  [
    'a picture label',
    ({ carto }) => new carto.PictureLabel({ source: 'a.png', width: 3, height: 4 }).toHtml(),
    "<img src='a.png' draggable='false' width='3' height='4'>",
  ],
  [
    'a chart of lines',
    ({ carto }) => {
      // Three fields, each with the value 1. The last legend entry is therefore either that of
      // field c, under its alias C, or one for the whole range, A - C.
      const chart = new carto.LineChart({ fields, canvas });
      const drawing = chart.getOption({ getValue: () => 1 })!;
      const [series] = drawing.data.series as object[];
      return [drawing.legend.at(-1), Object.keys(series!).length];
    },
    [{ name: 'C', color: '#61a0a8' }, 6],
    ['A - C', 3],
  ],
  [
    'graded classes',
    ({ carto }) =>
      carto.ClassBreaksRenderer.autoGrade(0, 100, 3, { createRamp: () => ['#f00'] })[0],
    { value: 33, color: '#f00', content: '0-33' },
  ],
];
