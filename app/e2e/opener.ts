import type { Bridge } from 'platform';
import type { Answers, Events, WindowParams } from '../contracts/index.ts';
import { expect, type Phone } from './phone.ts';

declare global {
  /** What was handed to this page: the name of the function or event, and its value. */
  var handed: [name: string, value: unknown][];
}

/** A page of the home window: it stands for the form that opens a page and takes its answer. */
export class Opener {
  static readonly window = 'home';
  // It offers what the test says, whatever its contract.
  static readonly frame = 'homeFrm' as 'eqmInsMessFrm';

  constructor(private readonly phone: Phone) {}

  private get page() {
    return this.phone.screen(Opener.frame).locator('body');
  }

  async takes(functions: (keyof Answers)[], events: (keyof Events)[]) {
    await this.page.evaluate(
      (_, [functions, events]) => {
        globalThis.handed = [];
        const taker = (name: string) => (value: unknown) => void handed.push([name, value]);
        for (const name of functions) Object.assign(globalThis, { [name]: taker(name) });
        const { bridgeOf } = parent as unknown as { bridgeOf(page: Window): Bridge };
        for (const name of events) bridgeOf(window).onEvent(name, taker(name));
      },
      [functions, events] as const,
    );
  }

  async open<Name extends keyof WindowParams>(
    name: Name,
    pageParam: WindowParams[Name],
    page: string = name,
  ) {
    await this.page.evaluate(
      (_, request) => {
        const { bridgeOf } = parent as unknown as { bridgeOf(page: Window): Bridge };
        bridgeOf(window).openWindow(request);
      },
      { name, page, pageParam },
    );
  }

  /** Waits for the first value that is handed over. */
  async answer(): Promise<[name: string, value: unknown]> {
    await expect.poll(() => this.page.evaluate(() => handed.length)).toBe(1);
    return this.page.evaluate(() => handed[0]);
  }
}
