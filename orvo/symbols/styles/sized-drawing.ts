import type Icon from 'ol/style/Icon';
import { Base64Encode } from '../../core/base64-encode';
import { loadPicture } from '../library/load-files';

/*
 * Most icon sets have SVG drawings with a `viewBox` but no size. The engine cuts pictures out of their
 * files, and there browsers put the map's size in place of a missing one: a corner would show.
 */

const drawing = /^(data:image\/svg\+xml[^,]*,)(.*)$/is;
const root = /<svg(?=\s)(?:[^"'>]|"[^"]*"|'[^']*')*/;
/** Its width and height. */
const viewBox = /\sviewBox\s*=\s*["']\s*[^\s,]+[\s,]+[^\s,]+[\s,]+([\d.]+)[\s,]+([\d.]+)/;
const sides = /\s(?:width|height)\s*=\s*["']([^"']*)["']/g;

/** As attributes: numbers are pixels. */
type Size = { width: number | string; height: number | string };

/**
 * A drawing in a data URL, with a size of its own. Other pictures stay as they are.
 * @param size by default that of the drawing, or as large as Chromium takes one without
 */
export function sizedDrawing(address: string, size?: Size): string {
  const [, head = '', content] = drawing.exec(address) ?? [];
  if (!content) return address;
  try {
    if (/;base64,$/i.test(head)) return head + btoa(withSize(atob(content), size));
    // Drawings written by hand have bare per cent signs.
    const text = decodeURIComponent(content.replace(/%(?![\da-f]{2})/gi, '%25'));
    return head + encodeURIComponent(withSize(text, size));
  } catch {
    return address; // The browser may still make something of it.
  }
}

const withSize = (svg: string, size?: Size) =>
  svg.replace(root, tag => {
    const [, width, height] = (viewBox.exec(tag) ?? []).map(Number);
    const hasSize = [...tag.matchAll(sides)].some(([, length]) =>
      /^\s*[\d.]+(?!.*%)/.test(length!),
    );
    if ((hasSize && !size) || !width || !height) return tag;
    const scale = Math.min(300 / width, 150 / height);
    const own = size ?? { width: width * scale, height: height * scale };
    return tag
      .replace(sides, '')
      .replace('<svg', `<svg width="${own.width}" height="${own.height}"`);
  });

/** A drawing itself, and what shows whole when it is cut out; of other pictures the address. */
type Picture = { file: string; sized: string };

/** By the address of their file. */
const pictures = new Map<string, Promise<Picture>>();

async function read(address: string): Promise<Picture> {
  try {
    const answer = await fetch(address);
    if (!answer.ok) throw new Error(answer.statusText);
    // Photos have a size, and are long. Unread they would keep the browser's few connections.
    if (!answer.headers.get('content-type')?.startsWith('image/svg')) {
      await answer.body?.cancel();
      return { file: address, sized: address };
    }
    const content = Base64Encode.decode(new Uint8Array(await answer.arrayBuffer()));
    const file = `data:image/svg+xml;base64,${content}`;
    if (sizedDrawing(file) === file) return { file, sized: address };
    // Markers count their scale from the size that the browser takes it for, which differs in Safari.
    return { file, sized: sizedDrawing(file, await loadPicture(file)) };
  } catch {
    // The next marker asks again. Some files may be shown, but not read.
    pictures.delete(address);
    return { file: address, sized: address };
  }
}

function pictureAt(address: string): Promise<Picture> {
  const picture = pictures.get(address) ?? read(address);
  pictures.set(address, picture);
  return picture;
}

/**
 * A picture's address; of a drawing without a size the drawing itself, with one.
 * @param size what any drawing gets, also one that has a size
 */
export async function sizedPicture(address: string, size?: Size): Promise<string> {
  if (address.startsWith('data:')) return sizedDrawing(address, size);
  const { file, sized } = await pictureAt(address);
  return size ? sizedDrawing(file, size) : sized;
}

/** The engine's word for a picture that isn't there yet; the older build has no names for these. */
const LOADING = 1;

/** Puts the drawing of a file in place of the file, if it has no size; the engine waits for it. */
export function takeDrawing(icon: Icon, address: string) {
  if (address.startsWith('data:')) return;
  const drawing = sizedPicture(address);
  // The icon counts its scale from the file, which is as large.
  icon.load();
  const { getImageState, ready } = icon;
  const both = Promise.all([drawing, icon.ready()]).then(([source]) => {
    Object.assign(icon, { getImageState, ready });
    icon.setSrc(source);
  });
  Object.assign(icon, { getImageState: () => LOADING, ready: () => both });
}
