import './arrival.css';
import { button, element, wait } from './dom.ts';
import { pauses } from './load-text.ts';
import { isOutdated } from './manifest.ts';

/** How long a page may take, in milliseconds, before a sign shows, and before a tap may start it anew. */
const patience = { sign: 1000, tap: 15_000 };

/**
 * A page's way into its iframe. Its document, its script or a part that many pages share may get
 * lost: then all of it loads once more, which is quick, since the browser has the rest by now.
 */
export class Arrival {
  isPending = false;
  private readonly sign = element('div', 'arrival');
  private timers: number[] = [];
  private tries = 0;

  constructor(
    private readonly iframe: HTMLIFrameElement,
    /** A lost window has no back arrow of its own. */
    private readonly needsBack: boolean,
  ) {
    this.expect(patience.sign);
  }

  /** The page's script runs, or nobody waits for it any more. */
  done(): void {
    for (const timer of this.timers) clearTimeout(timer);
    this.sign.remove();
    this.sign.classList.remove('lost');
    this.isPending = false;
    this.tries = 0;
  }

  /** What came is not the page, or only parts of it. */
  async failed(): Promise<void> {
    const pause = pauses[this.tries++];
    if (pause === undefined) return this.offer();
    this.sign.classList.add('lost');
    this.show(element('span', 'mark loading'));
    await wait(pause);
    this.load();
  }

  private load(): void {
    // A new address for the iframe itself would leave an entry for the back key.
    this.iframe.contentWindow?.location.replace(this.iframe.src);
  }

  private expect(pause: number): void {
    this.isPending = true;
    this.timers = [
      window.setTimeout(() => this.show(element('span', 'mark loading')), pause),
      window.setTimeout(() => this.offer(), patience.tap),
    ];
  }

  /** A page that is only slow may still come meanwhile. */
  private async offer(): Promise<void> {
    this.done();
    let start = () => {
      this.done();
      this.expect(0);
      this.load();
    };
    const again = button('again', '页面加载失败，点击重试', () => start());
    this.show(again);
    if (this.needsBack) this.sign.append(button('back', '返回', () => history.back()));
    if (!(await isOutdated())) return;
    again.textContent = '应用已更新，点击重新打开';
    start = () => location.reload();
  }

  private show(content: HTMLElement): void {
    this.sign.replaceChildren(content);
    // The frames of a group lie side by side, each with its sign.
    this.sign.style.setProperty('--place', this.iframe.style.getPropertyValue('--place'));
    this.iframe.after(this.sign);
  }
}
