import type { HttpBindings } from '@hono/node-server';
import type { Context } from 'hono';
import { getCookie } from 'hono/cookie';
import { createMiddleware } from 'hono/factory';
import { createWorld } from './data/world.ts';

/** A request as it arrived; its fields in their order. */
export interface Received {
  method: string;
  path: string;
  fields: [name: string, value: string][];
  file?: { name: string; type: string; size: number };
}

/** What a test wants in place of the usual answer. */
export interface Answer<Data = unknown> {
  /** Milliseconds to wait before answering. */
  late?: number;
  /** Waits until the test releases what is held. */
  held?: boolean;
  /** Refuses, with this message. */
  refuse?: string;
  /** The code of the refusal. */
  code?: string;
  /** Breaks the connection; nothing is done with the request. */
  hangUp?: boolean;
  /** Answers with this data; nothing is done with the request. */
  data?: Data | null;
  /** Answers with this text as it stands, such as the page of a captive portal. */
  text?: string;
  /** For how many requests this holds; for all that come when left out. */
  times?: number;
}

/** The data and controls that one test, or everybody without a session of their own, works with. */
export class Session {
  readonly world = createWorld();
  readonly received: Received[] = [];
  readonly answers: { path: string; answer: Answer }[] = [];
  readonly pushListeners = new Set<(device: string, summary: string) => void>();
  private isHolding = false;
  private readonly held: (() => void)[] = [];

  order(path: string, answer: Answer) {
    this.answers.push({ path, answer });
    if (answer.held) this.isHolding = true;
  }

  /** Resolves when held answers may go. */
  async released() {
    if (this.isHolding) await new Promise<void>(resolve => this.held.push(resolve));
  }

  /** Lets go what is held, and what comes to be held until the next order. */
  release() {
    this.isHolding = false;
    for (const answer of this.held.splice(0)) answer();
  }

  /** What a test has ordered for this path, first come first served. */
  takeAnswer(path: string): Answer | undefined {
    const order = this.answers.find(({ path: end }) => path.endsWith(end));
    if (order?.answer.times && --order.answer.times === 0) {
      this.answers.splice(this.answers.indexOf(order), 1);
    }
    return order?.answer;
  }
}

export const cookieName = 'test-session';

export interface Env {
  Bindings: HttpBindings;
  Variables: { session: Session; fields: Record<string, string>; file?: File };
}

export type RequestContext = Context<Env>;

/** Gives each request the session that its cookie names. */
export function sessions() {
  const all = new Map<string, Session>();
  return createMiddleware<Env>(async (context, next) => {
    const id = getCookie(context, cookieName) ?? '';
    const session = all.get(id) ?? new Session();
    all.set(id, session);
    context.set('session', session);
    await next();
  });
}
