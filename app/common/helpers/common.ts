import * as address from './address.ts';
import * as elements from './elements.ts';
import * as lists from './lists.ts';
import * as pictures from './pictures.ts';
import * as text from './text.ts';
import * as time from './time.ts';
import * as upload from './upload.ts';

const members = { ...time, ...text, ...lists, ...elements, ...address, ...pictures, ...upload };
const page = globalThis as { common?: object };

/** All shared helpers in one object, added to the page's own `common` where it has one. */
export const common = Object.assign(page.common ?? {}, members);
page.common = common;
