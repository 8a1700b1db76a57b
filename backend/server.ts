import { Hono } from 'hono';
import { controlled, controls } from './controls.ts';
import { services } from './services.ts';
import { type Env, sessions } from './session.ts';

/** The operator's services, in memory, with demo data. */
export function createBackend() {
  const app = new Hono<Env>();
  app.use(sessions());
  app.route('/test', controls);
  app.use(controlled);
  app.route('/', services);
  return app;
}
