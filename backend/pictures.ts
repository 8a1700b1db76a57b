import { Hono } from 'hono';
import type { Env, RequestContext } from './session.ts';

/** Photos, plan pictures, aerial views and stored files. */
export const pictures = new Hono<Env>()
  .get('/attaImage/*', serve)
  .get('/image/floorImage/*', serve)
  .get('/objectStore/*', serve);

async function serve(context: RequestContext) {
  const picture = context.var.session.world.pictures.get(context.req.path);
  if (!picture) return context.notFound();
  const headers = { 'cache-control': 'no-cache' };
  if (typeof picture === 'function') {
    return context.body(picture(), 200, { ...headers, 'content-type': 'image/svg+xml' });
  }
  const type = picture.type || 'image/jpeg';
  return context.body(await picture.arrayBuffer(), 200, { ...headers, 'content-type': type });
}
