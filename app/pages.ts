import { alarms } from './alarms/pages.ts';
import { baseName, type ComponentPage, type Room, type WindowPage } from './common/pages.ts';
import { hosts } from './hosts/pages.ts';
import { iot } from './iot/pages.ts';
import { nonhosts } from './nonhosts/pages.ts';
import { pickers } from './pickers/pages.ts';
import { points } from './points/pages.ts';
import { queries } from './queries/pages.ts';
import { records } from './records/pages.ts';
import { shell } from './shell/pages.ts';
import { tags } from './tags/pages.ts';
import { units } from './units/pages.ts';
import { video } from './video/pages.ts';

/** Every folder of screens with its page table. */
export const rooms = {
  shell,
  iot,
  hosts,
  nonhosts,
  pickers,
  points,
  queries,
  records,
  tags,
  units,
  video,
  alarms,
};

type Tables = (typeof rooms)[keyof typeof rooms];
type Windows = Extract<Tables, { windows: unknown }>['windows'][number]['page'];
type Pages = { [Table in Tables as string]: keyof Table['pages'] }[string];

/** The packaged paths that the tables have. */
export type PagePath = Windows | Pages;

type BaseName<Path> = Path extends `${string}/${infer Rest}` ? BaseName<Rest> : Path;

/** The names under which windows open. */
export type WindowName = BaseName<PagePath> | 'home';

interface OpenedPage {
  page: string;
  swipeBack?: boolean;
}

const windows = new Map<string, OpenedPage>();
for (const { windows: plain = [], pages = {} } of Object.values<Room>(rooms)) {
  for (const row of plain) add(baseName(row.page), row);
  for (const [page, row] of Object.entries(pages)) {
    add((row as ComponentPage).window ?? baseName(page), { page });
  }
}

/** Of two pages of one name, the first is the one that opens. */
function add(name: string, page: OpenedPage | WindowPage) {
  if (!windows.has(name)) windows.set(name, page);
}

/** The page of a window. */
export const pageOf = (window: WindowName) => windows.get(window) as OpenedPage;
