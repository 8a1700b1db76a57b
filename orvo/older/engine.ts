type Find = (engine: unknown) => unknown;

let engine: unknown;
const waiting: (() => void)[] = [];

/**
 * A class or function of the map engine; until the page's loader has given the engine, something
 * that stands in for it. Tables that are made when a file loads keep that.
 * @param take gets the thing itself as soon as it is there
 */
export function fromEngine(find: Find, take: (found: unknown) => void): unknown {
  if (engine) return find(engine);
  waiting.push(() => take(find(engine)));
  return new Proxy(standIn, {
    apply: (_, self, args) => Reflect.apply(needed(find), self, args),
    construct: (_, args) => Reflect.construct(needed(find), args),
    get: (_, name) => Reflect.get(needed(find), name),
  });
}

// Only a plain function can be called as well as made.
function standIn() {}

function needed(find: Find) {
  if (!engine) throw new Error('The map engine is needed: require the module ol first');
  return find(engine) as () => unknown;
}

export function connectEngine(given: unknown) {
  engine = given;
  for (const take of waiting.splice(0)) take();
}
