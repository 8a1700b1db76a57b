/*
 * Answers requests for the files of one folder. The handler picks an encoding from the media type
 * and the accept-encoding header, then asks `load`, which checks the URL and reuses a result kept
 * in memory or has `read` make it. Whatever fails on the way ends as "not found".
 */
import { createHash } from 'node:crypto';
import { readFile, stat } from 'node:fs/promises';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import type { Handler } from 'hono';
import { getMimeType } from 'hono/utils/mime';

type Encoding = 'br' | 'gzip' | 'identity';

const compress: Record<Encoding, (body: Buffer) => Promise<Buffer>> = {
  // Quality 9 is below brotli's maximum of 11, which takes far longer.
  br: body => promisify(brotliCompress)(body, { params: { [constants.BROTLI_PARAM_QUALITY]: 9 } }),
  gzip: body => promisify(gzip)(body),
  identity: async body => body,
};

const isText = /^text\/|javascript|json|svg|wasm/;
/** The build puts a hash into the names of files that never change. */
const isHashed = /-(?=[\w-]*[A-Z\d])[\w-]{8}\.\w+$/;

/** Serves the built files of a folder, compressed; each is compressed once for every build. */
export function files(folder: URL): Handler {
  // Holds promises rather than finished bodies, so requests that arrive during a compression wait
  // for the same one.
  const known = new Map<string, Promise<{ body: Buffer; tag: string }>>();

  const load = async (path: string, encoding: Encoding) => {
    const url = new URL(`.${path}`, folder);
    // Compares the resolved address, in which `..` is already worked out. The folder's URL must
    // end in a slash, or `./x` would resolve against its parent.
    if (!url.href.startsWith(folder.href)) throw new Error('Outside the folder');
    // The modification time in the key makes a rebuilt file miss the old entry.
    const key = `${(await stat(url)).mtimeMs} ${encoding} ${path}`;
    const file = known.get(key) ?? read(url, encoding);
    known.set(key, file);
    return file;
  };

  return async ({ req, body, notFound }) => {
    const path = req.path.endsWith('/') ? `${req.path}index.html` : req.path;
    const type = getMimeType(path) ?? 'application/octet-stream';
    const accepted = req.header('accept-encoding') ?? '';
    const encoding =
      (isText.test(type) && (['br', 'gzip'] as const).find(each => accepted.includes(each))) ||
      'identity';
    try {
      const file = await load(path, encoding);
      const headers = {
        'content-type': type,
        'cache-control': isHashed.test(path) ? 'public, max-age=31536000, immutable' : 'no-cache',
        etag: file.tag,
        vary: 'accept-encoding',
        ...(encoding !== 'identity' && { 'content-encoding': encoding }),
      };
      if (req.header('if-none-match') === file.tag) return body(null, 304, headers);
      return body(new Uint8Array(file.body), 200, headers);
    } catch {
      return notFound();
    }
  };
}

async function read(url: URL, encoding: Encoding) {
  const body = await readFile(url);
  // Hashing the encoding too gives the brotli and gzip forms of one file different tags.
  const tag = createHash('md5').update(body).update(encoding).digest('hex');
  return { body: await compress[encoding](body), tag: `"${tag}"` };
}
