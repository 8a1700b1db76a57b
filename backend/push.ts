import type { Handler } from 'hono';
import { streamSSE } from 'hono/streaming';
import type { Env } from './session.ts';

/** Keeps a phone's line open; each message brings the text of one push message's summary. */
export const push: Handler<Env> = context => {
  const { pushListeners } = context.var.session;
  const device = context.req.query('device') ?? '';
  return streamSSE(context, async stream => {
    const listener = (wanted: string, summary: string) => {
      if (!wanted || wanted === device) stream.writeSSE({ data: summary });
    };
    pushListeners.add(listener);
    // Lets the phone know that the line stands.
    await stream.write(': ready\n\n');
    await new Promise<void>(resolve => stream.onAbort(resolve));
    pushListeners.delete(listener);
  });
};
