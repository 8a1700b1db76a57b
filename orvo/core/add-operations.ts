import type { Class } from './sdk-object';

/** Adds operations to a class as if they stood in its body. */
export function addOperations(
  { prototype }: Class,
  operations: { [name: string]: (...args: never[]) => unknown },
) {
  for (const [name, value] of Object.entries(operations)) {
    Object.defineProperty(prototype, name, { value, writable: true, configurable: true });
  }
}
