/*
 * Builds uploaded files up among the session's pictures, each under its own request path, and
 * answers with the key and an MD5 hash of everything stored so far.
 */
import { createHash } from 'node:crypto';
import { Hono } from 'hono';
import type { Env } from './session.ts';

/** Takes the files that pages store by themselves; larger ones come in pieces. */
export const objectStore = new Hono<Env>()
  .get('/objectStore/token', context => context.text(crypto.randomUUID()))
  .put('/objectStore/:key', async context => {
    const { pictures } = context.var.session.world;
    const { key } = context.req.param();
    const path = `/objectStore/${key}`;
    const [start = 0] = context.req.header('content-range')?.match(/\d+/) ?? [];
    const earlier = pictures.get(path);
    // A piece marked "bytes 5-9/10" keeps the first 5 bytes and follows them. Without the header
    // the start is 0, so the file is replaced.
    const before = earlier instanceof File ? [earlier.slice(0, Number(start))] : [];
    const file = new File([...before, await context.req.blob()], key);
    pictures.set(path, file);
    const hash = createHash('md5')
      .update(await file.bytes())
      .digest('hex');
    return context.json({ hash, key });
  });
