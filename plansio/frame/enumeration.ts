/** A record of named codes; its `valueOf` answers a member's code for that code, else null. */
export function enumeration<const Codes extends Record<string, number>>(codes: Codes) {
  const known = new Set<unknown>(Object.values(codes));
  return {
    ...codes,
    valueOf: (code?: unknown) => (known.has(code) ? (code as Codes[keyof Codes]) : null),
  };
}
