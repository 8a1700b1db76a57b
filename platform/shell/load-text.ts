import { wait } from './dom.ts';

/** Pauses before something that got lost is asked for again, in milliseconds. */
export const pauses = [300, 1000, 3000];

/** How long a file may take, in milliseconds. */
const patience = 30_000;

/** The text of a file; nothing when there is none, or when none came after a few tries. */
export async function loadText(address: string): Promise<string | undefined> {
  for (const pause of [0, ...pauses]) {
    await wait(pause);
    const control = new AbortController();
    const timer = setTimeout(() => control.abort(), patience);
    try {
      const answer = await fetch(address, { signal: control.signal, cache: 'no-cache' });
      if (answer.ok) return await answer.text();
      if (answer.status < 500) return;
    } catch {
    } finally {
      clearTimeout(timer);
    }
  }
}
