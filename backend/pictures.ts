import { Hono } from 'hono';
import type { Env, RequestContext } from './session.ts';

/** Photos, plan pictures, aerial views and stored files. */
export const pictures = new Hono<Env>()
  .get('/attaImage/*', serve)
  .get('/image/floorImage/*', serve)
  .get('/objectStore/*', serve);

async function serve(context: RequestContext) {
  // A bare "#" would end the address, so it arrives escaped.
  const path = context.req.path.replaceAll('%23', '#');
  const picture = context.var.session.world.pictures.get(path);
  if (!picture) return context.notFound();
  const isDrawn = typeof picture === 'function';
  const content = isDrawn ? picture() : await picture.arrayBuffer();
  // A file isn't what its sender calls it: a page would run on the app's own address.
  const type = isDrawn ? 'image/svg+xml' : 'image/jpeg';
  return context.body(content, 200, { 'cache-control': 'no-cache', 'content-type': type });
}
