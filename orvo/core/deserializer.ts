/*
 * Turns the parsed answer of a service into instances by walking it from the top and looking up
 * each type tag in the class table. Lists and tagged records call back into the same walk for
 * their members, so nesting may be of any depth. An unknown type at the top throws; further down
 * it is logged and left out.
 */
import { ClassTable, classFor } from './class-table';
import { SdkObject } from './sdk-object';
import { tagName } from './type-tag';

type Members = Record<string, unknown>;

/** Rebuilds the SDK's objects from what a service answers, by their type tags. */
export class Deserializer extends SdkObject {
  classTable = ClassTable;

  /** @param answer a JSON text or what was parsed from one; nothing gives nothing back */
  createJsInstance(answer: unknown): unknown {
    const value = typeof answer === 'string' && answer ? JSON.parse(answer) : answer;
    // Returns null, 0 and the empty text as they came, before anything asks for a tag.
    if (!value) return value;
    if (Array.isArray(value)) return rebuildList(value);
    const name = value.$type ? tagName(value.$type) : '';
    const instance = rebuildInstance(name, value);
    if (!instance) throw new Error(`The answer is of no known type: "${name}"`);
    return instance;
  }

  create(answer: unknown): unknown {
    return this.createJsInstance(answer);
  }

  exist(name: string): boolean {
    return classFor(name) !== undefined;
  }
}

function rebuildList(source: unknown[]): unknown[] {
  const target: unknown[] = [];
  for (let index = 0; index < source.length; index++) {
    const member = rebuild(source[index]);
    // Skips the index instead of closing the gap, so the members that follow keep their positions.
    if (member !== unknownType) target[index] = member;
  }
  return target;
}

function rebuildInstance(name: string, source: Members): object | undefined {
  const Class = classFor(name);
  if (!Class) return undefined;
  // Made without options, so fields that the answer lacks keep the defaults of the class.
  const target = new Class() as Members;
  for (const member of Object.keys(source)) {
    if (member === '$type' || member === '__proto__') continue; // Neither may change the class.
    const value = rebuild(source[member]);
    if (value !== unknownType) target[member] = value;
  }
  return target;
}

/**
 * A symbol cannot occur in parsed JSON, so it tells an unknown type from a null that the service
 * sent.
 */
const unknownType = Symbol('unknown type');

function rebuild(value: unknown): unknown {
  if (typeof value === 'string') return value.includes('/Date(') ? dateOrText(value) : value;
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return rebuildList(value);
  const tag = (value as Members).$type;
  // Without a tag the record is handed over untouched: tags and dates deeper inside it are not
  // converted.
  if (!tag) return value;
  const name = tagName(tag);
  const instance = rebuildInstance(name, value as Members);
  if (!instance) console.log(`msgType is not exist: ${name}`);
  return instance ?? unknownType;
}

/** The services write dates in milliseconds of UTC, whatever the offset says. */
function dateOrText(text: string): Date | string {
  return /\/Date\(-?\d+-0800\)\//.test(text) ? new Date(Number(text.match(/-?\d+/)![0])) : text;
}
