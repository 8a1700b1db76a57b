/*
 * Lets a test steer the back end within its own session. `controlled` wraps the handlers: it reads
 * and notes each request, leaves fields and file in the context, then answers as ordered or lets
 * the handler do so. The routes work on the same session: they show what was noted, order answers,
 * release held ones and push messages.
 */
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import { Hono } from 'hono';
import { setCookie } from 'hono/cookie';
import { createMiddleware } from 'hono/factory';
import { refusal, success } from './envelope.ts';
import { type Answer, cookieName, type Env, type RequestContext } from './session.ts';

/** What tests ask and order, for their own session. */
export const controls = new Hono<Env>()
  .post('/session', context => {
    setCookie(context, cookieName, crypto.randomUUID());
    return context.body(null, 204);
  })
  .get('/received', context => context.json(context.var.session.received))
  .post('/answer', async context => {
    const { path, answer } = await context.req.json<{ path: string; answer: Answer }>();
    context.var.session.order(path, answer);
    return context.body(null, 204);
  })
  .post('/release', context => {
    context.var.session.release();
    return context.body(null, 204);
  })
  .post('/push', async context => {
    const summary = await context.req.text();
    const device = context.req.query('device') ?? '';
    for (const listener of context.var.session.pushListeners) listener(device, summary);
    return context.body(null, 204);
  });

/** Notes each request and answers as a test has ordered, if one has. */
export const controlled = createMiddleware<Env>(async (context, next) => {
  const { session } = context.var;
  const { method, path } = context.req;
  const { fields, file } = await read(context);
  const sent = file && { name: file.name, type: file.type, size: file.size };
  session.received.push({ method, path, fields, ...(sent && { file: sent }) });
  // Of fields with the same name handlers see the last, while the noted list keeps them all.
  context.set('fields', Object.fromEntries(fields));
  context.set('file', file);

  const answer = session.takeAnswer(path);
  // An order that only holds or delays gives no answer here, so the usual handler runs. The waits
  // come after it: its changes are made before the client hears of them.
  const ordered = answer && order(context, answer);
  if (!ordered) await next();
  if (answer?.held) await session.released();
  if (answer?.late) await new Promise(resolve => setTimeout(resolve, answer.late));
  return ordered;
});

/**
 * The first that is set wins. Comparing with undefined lets an empty text or null data count as an
 * answer.
 */
function order(context: RequestContext, answer: Answer) {
  if (answer.hangUp) return hangUp(context);
  if (answer.text !== undefined) return context.text(answer.text);
  if (answer.refuse !== undefined) return context.json(refusal(answer.refuse, answer.code));
  if (answer.data !== undefined) return context.json(success(answer.data));
}

/** Breaks off inside the answer: a browser would send a request again that got no byte back. */
function hangUp(context: RequestContext) {
  const { outgoing } = context.env;
  outgoing.writeHead(200, { 'content-length': 1000 });
  // Destroying waits for the write, so one of the 1000 promised bytes goes out first.
  outgoing.write('{', () => outgoing.destroy());
  return RESPONSE_ALREADY_SENT;
}

/**
 * Query fields come before those of the body. Of several files the last is kept.
 */
async function read({ req }: RequestContext) {
  const fields = [...new URL(req.url).searchParams];
  let file: File | undefined;
  const type = req.header('content-type');
  if (type?.startsWith('application/json')) {
    for (const [name, value] of Object.entries(await req.json<object>())) {
      fields.push([name, typeof value === 'string' ? value : JSON.stringify(value)]);
    }
  } else if (req.method === 'POST' && type) {
    for (const [name, value] of await req.formData()) {
      if (typeof value === 'string') fields.push([name, value]);
      else file = value;
    }
  }
  return { fields, file };
}
