import { Arrival } from './arrival.ts';
import { element, wait } from './dom.ts';
import { addressOf } from './manifest.ts';

type View = Window & typeof globalThis;

export interface PageRequest {
  name: string;
  page: string;
  pageParam?: unknown;
  bounces?: boolean;
}

let questions = 0;

/** Whether a page waits for an answer. */
export const isAsking = () => questions > 0;

/** One page of the app: a document with a script context of its own. */
export class Page {
  readonly iframe = element('iframe');
  readonly bounces: boolean;
  readonly arrival: Arrival;
  closed = false;
  /** What the page hears; gone when it closes or loads again. */
  eventListeners: { name: string; listener: (extra: unknown) => void }[] = [];
  pushListeners: ((summary: string) => void)[] = [];
  backKeyListener?: () => void;

  /** What ends with the page: its overlays, its camera, its push connection. */
  readonly endings = new Set<() => void>();

  private readonly param: string | undefined;
  private readonly files: string[] = [];
  private pending = 0;

  constructor(
    readonly windowName: string,
    readonly frameName: string | undefined,
    request: PageRequest,
  ) {
    this.param = JSON.stringify(request.pageParam);
    this.bounces = request.bounces ?? true;
    this.iframe.name = request.name;
    this.iframe.src = addressOf(`html/${request.page}.html`);
    this.arrival = new Arrival(this.iframe, !frameName && windowName !== 'root');
  }

  get view(): View {
    return this.iframe.contentWindow as View;
  }

  get pageParam(): unknown {
    return this.read(this.param);
  }

  /** A JSON text as a value of the page's own context; nothing when it can't be read. */
  read(text: string | undefined): unknown {
    if (text === undefined) return undefined;
    try {
      return this.view.JSON.parse(text);
    } catch {
      return undefined;
    }
  }

  /** Calls a function of the page; its fault is the page's own and stops nobody else. */
  call<T extends unknown[]>(callback: (...values: T) => unknown, ...values: T): void {
    try {
      callback(...values);
    } catch (error) {
      this.view.setTimeout(() => {
        throw error;
      });
    }
  }

  /** Keeps the document, even when the page is closed meanwhile, until the work is done. */
  hold<T>(work: Promise<T>): Promise<T> {
    this.pending++;
    questions++;
    const done = async () => {
      questions--;
      // The answer is still to be read, and may lead to the next request.
      await wait(1000);
      this.pending--;
    };
    work.then(done, done);
    return work;
  }

  /** A local address for a file; it holds as long as the page's document. */
  addressOf(file: Blob): string {
    const address = URL.createObjectURL(file);
    this.files.push(address);
    return address;
  }

  /** Forgets what the page's former document listened to. */
  reset(): void {
    this.eventListeners = [];
    this.pushListeners = [];
    this.backKeyListener = undefined;
  }

  /** Takes the page out of the app at once; resolves when its document has nothing more to wait for. */
  async close(): Promise<void> {
    if (this.closed) return;
    this.closed = true;
    this.reset();
    this.arrival.done();
    this.iframe.removeAttribute('name');
    for (const ending of this.endings) ending();
    do await wait(1000);
    while (this.pending > 0);
    for (const address of this.files) URL.revokeObjectURL(address);
  }
}
