import { bridge } from 'platform';

/** Removes the first element that is identical. */
export function deleteArrByEle<Element>(list: Element[], element: Element) {
  const index = list.indexOf(element);
  if (index >= 0) list.splice(index, 1);
  return list;
}

/** The last place of an identical element, or -1. */
export function isChildOfArray(list: unknown, element: unknown) {
  if (Array.isArray(list)) return list.lastIndexOf(element);
  bridge.alert('param is not a Array');
}

/** Removes empty texts, zeros and false; missing elements keep their places. */
export function removeEmptyArrayEle<Element>(list: Element[]) {
  const kept = list.filter(element => element || element == null || Number.isNaN(element));
  list.splice(0, list.length, ...kept);
  return list;
}

/** Compares numbers for sorting. */
export const sortNumber = (a: number, b: number, reverse = false) => (reverse ? b - a : a - b);

/** Sorts records by the number that begins the text under the key; texts without one stay in place. */
export function sortByKey<Row>(
  list: Row[] | null | undefined,
  key: keyof Row & string,
  reverse = false,
) {
  if (!list?.length) return;
  const number = (row: Row) => Number.parseFloat(String(row[key]));
  return list.sort((a, b) => sortNumber(number(a), number(b), reverse) || 0);
}

/** The exact product of two decimal numbers: 0.1 × 0.2 is 0.02. */
export function mul(a: number, b: number) {
  const decimals = (factor: number) => /\.(\d+)/.exec(String(factor))?.[1]?.length ?? 0;
  const whole = (factor: number) => Number(String(factor).replace('.', ''));
  return (whole(a) * whole(b)) / 10 ** (decimals(a) + decimals(b));
}
