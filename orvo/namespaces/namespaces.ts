/*
 * Lays the exported classes out in the namespaces that hosts reach, as the table of names tells.
 * An alias for `space.name` decides which class a name stands for; without one the name is the
 * class's own. The types follow the same rule as the code that runs.
 */
import * as classes from '../classes';
import { publish } from '../core/deriving/publish';
import { isNativeClass } from '../core/sdk-object';
import { aliases } from './aliases';
import { names } from './names';

type Classes = typeof classes;
type Names = typeof names;
type Aliases = typeof aliases;
type ClassName<Path extends string, Name> = Path extends keyof Aliases ? Aliases[Path] : Name;

/** What hosts reach as `orvo.geom.Point`. */
export type Namespaces = {
  [Space in keyof Names]: {
    [Name in Names[Space][number]]: Classes[ClassName<`${Space}.${Name}`, Name> & keyof Classes];
  };
};

/** The class that a namespace publishes under a name. */
export function classNameOf(space: string, name: string): string {
  return (aliases as Record<string, string>)[`${space}.${name}`] ?? name;
}

export function buildNamespaces(): Namespaces {
  // Each class is published once, before any namespace is filled, so that all its names lead to
  // the same object.
  const published = new Map<string, unknown>();
  for (const [name, value] of Object.entries(classes)) {
    published.set(name, isNativeClass(value) ? publish(value, name) : value);
  }
  const namespaces = Object.entries(names).map(([space, spaceNames]) => {
    const members = spaceNames.map(name => [name, published.get(classNameOf(space, name))]);
    return [space, Object.fromEntries(members)];
  });
  return Object.fromEntries(namespaces);
}
