import { computed, onMounted, onUnmounted, type Ref, ref, watch } from 'vue';

/** So many rows are drawn together. */
const BLOCK = 25;
/** A list of so many blocks is drawn as a whole; of a longer one, only what is near the screen. */
const SHORT = 4;
/** Pixels beyond the screen that count as near. */
const NEAR = 1000;
/** In pixels, as long as a block was never drawn. */
const USUAL_HEIGHT = BLOCK * 53;

/**
 * Cuts a long list into blocks, of which a few are in the page at a time: thousands of rows cost what
 * some dozens do. `list` holds an element for each block drawn; `before` and `after` are the room that
 * the others take.
 */
export function useNearBlocks<Row>(
  list: Ref<HTMLElement | null>,
  rows: () => readonly Row[] | undefined,
) {
  const near = ref({ from: 0, to: 2 });
  const heights: number[] = [];
  const count = () => Math.ceil((rows()?.length ?? 0) / BLOCK);
  const heightOf = (index: number) => heights[index] || heights[0] || USUAL_HEIGHT;
  const room = (from: number, to: number) => {
    let sum = 0;
    for (let index = from; index < to; index++) sum += heightOf(index);
    return `${sum}px`;
  };

  const drawn = computed(() => {
    const isShort = count() <= SHORT;
    const to = isShort ? count() : Math.min(near.value.to, count());
    const from = isShort ? 0 : Math.min(near.value.from, to - 1);
    const blocks = Array.from({ length: to - from }, (_, index) => {
      const start = (from + index) * BLOCK;
      return { start, rows: rows()?.slice(start, start + BLOCK) };
    });
    return { from, blocks, before: room(0, from), after: room(to, count()) };
  });

  function look() {
    if (!list.value) return;
    for (const [index, block] of [...list.value.children].entries()) {
      heights[drawn.value.from + index] = block.getBoundingClientRect().height;
    }
    let { top } = list.value.getBoundingClientRect();
    let from = 0;
    while (from < count() - 1 && top + heightOf(from) < -NEAR) top += heightOf(from++);
    let to = from;
    while (to < count() && top < innerHeight + NEAR) top += heightOf(to++);
    if (from !== near.value.from || to !== near.value.to) near.value = { from, to };
  }

  watch(rows, look, { flush: 'post' });
  onMounted(() => {
    look();
    // Whatever scrolls: the page, or a part of it that holds the list.
    document.addEventListener('scroll', look, { capture: true, passive: true });
    addEventListener('resize', look);
  });
  onUnmounted(() => {
    document.removeEventListener('scroll', look, { capture: true });
    removeEventListener('resize', look);
  });

  return drawn;
}
