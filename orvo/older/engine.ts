type Take = (engine: unknown) => void;

const waiting: Take[] = [];
let engine: unknown;

/** Hands over the map engine as soon as the page's loader has given it. */
export function onEngine(take: Take) {
  if (engine) take(engine);
  else waiting.push(take);
}

export function connectEngine(given: unknown) {
  engine = given;
  for (const take of waiting.splice(0)) take(given);
}
