import { bridge, type FieldValue } from 'platform';
import type { Events } from '../contracts/index.ts';
import { readAnswer } from '../services/answer.ts';
import type { Endpoint } from '../services/index.ts';
import {
  changing,
  type Feedback,
  fail,
  hideLoading,
  showLoading,
  standard,
  tell,
  tellAnywhere,
  UNKNOWN_ERROR,
} from './feedback.ts';
import { webapp_global } from './settings.ts';

/** The form in which every service answers. */
interface Envelope<Data> {
  code?: string;
  message?: string;
  data?: Data | null;
}

export interface Success<Data> {
  /** Absent when the service had nothing to give. */
  data: Data | undefined;
  message: string;
}

export interface CallOptions extends Partial<Feedback> {
  /** Local address of a file to send along; the empty text sends an empty one. */
  file?: string;
  /**
   * Names a question of this page: asking it again gives up the one before, whose answer is then
   * never handled.
   */
  newest?: string;
  /** Counts as an answer that there is nothing: a refusal, or that no answer came. */
  noneWhen?: 'refused' | 'lost';
  /** A step of a change in several, which go on although their page was left. */
  isStep?: boolean;
}

/** By the name of a question that runs: takes away what shows that it does. */
const waiting = new Map<string, () => void>();

/** Gives up a question of this page: its answer is never handled, and nothing shows any more that it runs. */
export function giveUp(question: string) {
  bridge.cancelRequests(question);
  waiting.get(question)?.();
  waiting.delete(question);
}

/** Whether a question of this page waits for its answer. */
export const isAsking = (question: string) => waiting.has(question);

/**
 * Asks a service. Gives nothing when no answer came or the service refused; by then the installer
 * has seen why, in the way that the options say.
 *
 * A page that was left is over: it asks nothing more, and what waits there for an answer never goes on.
 * Whether a change whose answer got lost was taken, nobody knows, and the installer reads just that.
 */
export async function call<Fields, Data>(
  endpoint: Endpoint<Fields, Data>,
  fields: Fields,
  options: CallOptions = {},
): Promise<Success<Data> | undefined> {
  const { newest, isStep, noneWhen } = options;
  if (bridge.closed && !isStep) return never;
  const feedback = { ...standard, ...(endpoint.changes && changing), ...options };
  if (newest) giveUp(newest);
  const done = wait(feedback);
  if (newest) waiting.set(newest, done);
  const answer = await send<Data>(endpoint, fields as Record<string, FieldValue>, options);
  // Given up while its answer was being read.
  if (newest && waiting.get(newest) !== done) return never;
  done();
  if (newest) waiting.delete(newest);
  const taken = answer?.code === 'success' || wasTaken(endpoint, fields, answer);
  const reason = answer
    ? (feedback.refused ?? (answer.message || UNKNOWN_ERROR))
    : feedback.noAnswer;
  if (bridge.closed) {
    if (endpoint.changes) tellLater(taken, taken ? answer?.message : reason);
    if (!taken || !isStep) return never;
  }
  if (taken) return { data: answer?.data ?? undefined, message: answer?.message ?? '' };
  // Refused, too: an earlier try may have been taken whose answer got lost.
  if (endpoint.changes) lookAgain();
  tellFailure(reason, feedback);
  if (noneWhen === (answer ? 'refused' : 'lost')) return { data: undefined, message: '' };
}

/** Changes of this page whose answer got lost, with all that they said: the service may have taken them. */
const unanswered = new Set<string>();

/** Whether the service refuses a change only because it took the same one before. */
function wasTaken<Fields>(
  { repeated }: Endpoint<Fields, unknown>,
  fields: Fields,
  answer: Envelope<unknown> | undefined,
) {
  if (!repeated) return false;
  const change = JSON.stringify(fields);
  if (!answer) unanswered.add(change);
  return answer?.message === repeated && unanswered.has(change);
}

/** An answer that nobody gets: its page was left, or nothing was asked. */
export const never = new Promise<never>(() => {});

/** Something was taken, or may have been, of which no open page knows: lists that may show it ask again. */
const lookAgain = () => bridge.sendEvent('taken' satisfies keyof Events);

/** What was sent before its page was left keeps its word, whichever page is in front by now. */
export function tellLater(taken: boolean, text: string | undefined) {
  lookAgain();
  const title = text || (taken ? '提交成功' : UNKNOWN_ERROR);
  // A page that asks again can show first that it loads.
  setTimeout(() => tellAnywhere(taken ? 'success' : 'fail', title));
}

function tellFailure(text: string | undefined, feedback: Feedback) {
  if (!text) return;
  if (feedback.failure === 'toast') fail(text, feedback.duration);
  if (feedback.failure === 'plain') tell(text, feedback.duration);
  if (feedback.failure === 'message') bridge.showMessage(text);
}

function wait({ waiting }: Feedback) {
  if (waiting === 'nothing') return () => {};
  if (waiting === 'toast') {
    showLoading();
    return () => hideLoading();
  }
  // What was said of an earlier try doesn't stay over this one.
  bridge.hideToast();
  bridge.showProgress(waiting.title, waiting.text);
  return () => bridge.hideProgress();
}

function send<Data>(
  { method, base, path, timeout }: Endpoint<never, Data>,
  fields: Record<string, FieldValue>,
  { file, newest }: CallOptions,
) {
  return new Promise<Envelope<Data> | undefined>(resolve => {
    const url = webapp_global[base] + path;
    const request = { method, url, fields, file, timeout, tag: newest };
    bridge.request({ ...request, answer: 'text' }, received => {
      const answer = envelope<Data>(received);
      // After a long one was read, the page can be used before it shows.
      if (String(received).length > LONG) setTimeout(resolve, 0, answer);
      else resolve(answer);
    });
  });
}

/** In characters. */
const LONG = 200_000;

/** An answer that is no envelope counts as none. */
function envelope<Data>(answer: unknown): Envelope<Data> | undefined {
  try {
    const parsed = typeof answer === 'string' ? readAnswer(answer) : answer;
    return parsed && typeof parsed === 'object' ? parsed : undefined;
  } catch {}
}
