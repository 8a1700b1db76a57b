/*
 * Plays out the race between two loads of one plan. The class put in place of the browser's
 * `Image` loads nothing, so each case fires the handlers by hand and gives the index of the
 * picture that must win.
 */
import { beforeEach, expect, test, vi } from 'vitest';

let pictures: Picture[];

class Picture {
  naturalWidth = 0;
  onload?: () => void;
  onerror?: () => void;

  constructor() {
    pictures.push(this);
  }
}

beforeEach(() => {
  pictures = [];
  vi.stubGlobal('Image', Picture);
  // The tries live at module level; a fresh import starts with none.
  vi.resetModules();
});

test.each<[string, (coming: Picture, anew: Picture) => void, number | undefined]>([
  ['a weak line brings it after all', coming => coming.onload?.(), 0],
  ['another line brings it sooner', (_, anew) => anew.onload?.(), 1],
  ['one line breaks', (coming, anew) => [coming.onerror?.(), anew.onload?.()], 1],
  ['both break', (coming, anew) => [anew.onerror?.(), coming.onerror?.()], undefined],
])('a plan that is tried again while it comes: %s', async (_, end, shown) => {
  const { loadPicture } = await import('./picture.ts');
  loadPicture('/plan.jpg');
  // With a width of 0 the second call would drop this try and clear its handlers.
  pictures[0]!.naturalWidth = 800;
  const picture = loadPicture('/plan.jpg');
  end(pictures[0]!, pictures[1]!);
  expect(await picture).toBe(shown === undefined ? undefined : pictures[shown]);
});
