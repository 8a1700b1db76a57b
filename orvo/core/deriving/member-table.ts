/**
 * All members that instances of a class get from it and its bases, the nearest winning.
 * @param prototype the class's `prototype`
 */
export function memberTable(prototype: object): PropertyDescriptorMap {
  const parent = Object.getPrototypeOf(prototype);
  if (!parent) return {};
  const { constructor: _, ...own } = Object.getOwnPropertyDescriptors(prototype);
  return { ...memberTable(parent), ...own };
}
