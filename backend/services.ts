import { type Endpoint, endpoints } from 'app/services';
import { Hono } from 'hono';
import { Refusal, refusal, success } from './envelope.ts';
import { handlers } from './handlers/index.ts';
import type { Env } from './session.ts';

/** Where each service stands; the app's own settings name the same places unless told otherwise. */
export const bases: Partial<Record<Endpoint<never, unknown>['base'], string>> = {
  loginUrl: '/vkmsApi',
  url: '/api/v2/hardware-service',
  qrpkurl: '/enterpriseApi',
  bfUrl: '/api/v2/eledger-change-service',
};

type AnyHandler = (fields: Record<string, string>, context: object) => unknown;

/** The operator's services, one route for each row of the app's endpoint table. */
export const services = new Hono<Env>();

for (const [name, { method, base, path }] of Object.entries(endpoints)) {
  const handle = handlers[name as keyof typeof handlers] as AnyHandler;
  services.on(method, `${bases[base]}${path}`, context => {
    const { fields, file, session } = context.var;
    try {
      return context.json(success(handle(fields, { world: session.world, file })));
    } catch (error) {
      if (error instanceof Refusal) return context.json(refusal(error.message));
      throw error;
    }
  });
}
