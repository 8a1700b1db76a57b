import type { IncomingMessage, ServerResponse } from 'node:http';
import { getRequestListener } from '@hono/node-server';
import { Hono } from 'hono';
import { controlled, controls } from './controls.ts';
import { indoorMap } from './indoorMap.ts';
import { objectStore } from './objectStore.ts';
import { pictures } from './pictures.ts';
import { push } from './push.ts';
import { services } from './services.ts';
import { type Env, sessions } from './session.ts';

/** Where the operator's services stand; tests control them all. */
const places = [
  '/vkmsApi',
  '/api',
  '/enterpriseApi',
  '/attaImage',
  '/image/floorImage',
  '/geoserver',
  '/objectStore',
];

/** The operator's services, in memory, with demo data. */
export function createBackend() {
  const app = new Hono<Env>();
  app.use(sessions());
  app.route('/test', controls);
  app.get('/push', push);
  for (const place of places) app.use(`${place}/*`, controlled);
  for (const part of [services, indoorMap, objectStore, pictures]) app.route('/', part);
  return app;
}

/** The same as a step of a development server, which keeps all other paths to itself. */
export function backendMiddleware() {
  const answer = getRequestListener(createBackend().fetch);
  const own = [...places, '/push', '/test'];
  return (request: IncomingMessage, response: ServerResponse, next: () => void) =>
    own.some(place => request.url?.startsWith(place)) ? answer(request, response) : next();
}
