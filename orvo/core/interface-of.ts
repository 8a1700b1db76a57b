import { addOperations } from './add-operations';
import { lastBase } from './mix';
import { type Class, SdkObject } from './sdk-object';

/**
 * The base of an interface that hosts know and that no code of ours calls through:
 * `class IGeoService extends interfaceOf('getCapability', 'getCapabilities') {}`. Its operations do
 * nothing. It may extend another interface, which then comes first.
 */
export function interfaceOf(...operations: string[]): typeof SdkObject;
export function interfaceOf<Base extends Class>(Base: Base, ...operations: string[]): Base;
/* @__NO_SIDE_EFFECTS__ */
export function interfaceOf(...args: [Class, ...string[]] | string[]): Class {
  const [first, ...rest] = args;
  const [Base, operations] = typeof first === 'string' ? [SdkObject, args] : [first, rest];
  class Interface extends (Base as Class) {
    static readonly [lastBase] = Base;
  }
  for (const name of operations as string[]) addOperations(Interface, { [name]() {} });
  return Interface;
}
