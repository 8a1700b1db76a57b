import { computed, onMounted, onUnmounted, type Ref, shallowRef, watch } from 'vue';

/** So many rows are drawn together. */
const BLOCK = 10;
/** A list of so many blocks is drawn as a whole; of a longer one, only what is near the screen. */
const SHORT = 10;
/** Pixels beyond the screen that count as near. */
const NEAR = 1000;
/** In pixels, as long as no block was drawn. */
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
  const blocks = computed(() => {
    const all = rows() ?? [];
    return Array.from({ length: Math.ceil(all.length / BLOCK) }, (_, index) =>
      all.slice(index * BLOCK, (index + 1) * BLOCK),
    );
  });
  const near = shallowRef({ from: 0, to: SHORT / 2 });

  const heights: number[] = [];
  const heightOf = (index: number) => heights[index] || heights[0] || USUAL_HEIGHT;
  function room(from: number, to: number) {
    let sum = 0;
    for (let index = from; index < to; index++) sum += heightOf(index);
    return `${sum}px`;
  }

  const drawn = computed(() => {
    const { length } = blocks.value;
    const { from, to } = length > SHORT ? near.value : { from: 0, to: length };
    return {
      from,
      blocks: [...blocks.value.entries()].slice(from, to),
      before: room(0, from),
      after: room(to, length),
    };
  });

  function look() {
    if (!list.value) return;
    for (const [index, block] of [...list.value.children].entries()) {
      heights[drawn.value.from + index] = block.getBoundingClientRect().height;
    }
    const { length } = blocks.value;
    let { top } = list.value.getBoundingClientRect();
    let from = 0;
    while (from < length - 1 && top + heightOf(from) < -NEAR) top += heightOf(from++);
    let to = from;
    while (to < length && top < innerHeight + NEAR) top += heightOf(to++);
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
