import { bridge } from 'platform';

/** How long a toast shows, in milliseconds. */
const DURATION = 2000;

/** What the installer waits for on this page. */
let awaited = 0;
/** Whether the page's toast tells so: a message takes its place. */
let loading = false;

/**
 * Shows until each `showLoading` had its `hideLoading`, however long that takes: a page without it seems
 * to have nothing.
 */
export function showLoading(title = '加载中') {
  awaited++;
  loading = true;
  bridge.showToast({ kind: 'loading', title });
}

/** Takes away the page's loading toast after the last answer, but never a message that the installer should read. */
export function hideLoading() {
  awaited--;
  if (awaited || !loading) return;
  bridge.hideToast();
  loading = false;
}

export const fail = (title: string, duration?: number) => toast('fail', title, duration);
export const succeed = (title: string) => toast('success', title);
/** A text without a mark. */
export const tell = (title: string, duration?: number) => toast('plain', title, duration);

type Mark = 'fail' | 'success' | 'plain';

function toast(kind: Mark, title: string, duration?: number) {
  loading = false;
  // A page that was left has nothing more to say.
  if (!bridge.closed) tellAnywhere(kind, title, duration);
}

/** Says it even when the page was left. */
export function tellAnywhere(kind: Mark, title: string, duration = DURATION) {
  // A lost answer is noticed after up to a minute: who has put the phone away must still find it.
  bridge.showToast({ kind, title, duration, untilTouched: title === RESULT_UNKNOWN });
}

/** What the installer sees while a request runs and when it fails. */
export interface Feedback {
  waiting: 'toast' | 'nothing' | { title: string; text?: string };
  failure: 'toast' | 'plain' | 'message' | 'nothing';
  /** Shown in place of the answer's own message; the empty text shows nothing. */
  refused?: string;
  /** Shown when no answer came; nothing shows without it. */
  noAnswer?: string;
  /** How long the failure toast shows, in milliseconds. */
  duration?: number;
}

export const UNKNOWN_ERROR = '发生未知错误';

/** Most requests: a loading toast, and a toast with the reason when it fails. */
export const standard: Feedback = {
  waiting: 'toast',
  failure: 'toast',
  noAnswer: UNKNOWN_ERROR,
};

const RESULT_UNKNOWN = '提交结果未知，请先查看记录';

/** What hands something in: without an answer, only the records tell whether it was taken. */
export const changing: Partial<Feedback> = { noAnswer: RESULT_UNKNOWN };

/** Lookups that only fill something in: nothing shows, whatever comes. */
export const silent: Feedback = { waiting: 'nothing', failure: 'nothing' };

/** Before the home window: short messages at the lower edge. */
export const messages: Feedback = {
  waiting: 'nothing',
  failure: 'message',
  noAnswer: '网络异常，请设置网络连接！',
};

/** Uploads and deletes: a progress box, and one text for every failure. */
export const progress = (title: string, text: string | undefined, failure: string): Feedback => ({
  waiting: { title, text },
  failure: 'toast',
  refused: failure,
  noAnswer: failure,
});
