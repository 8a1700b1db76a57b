import { addOperations } from '../core/add-operations';
import type { Deserializer } from '../core/deserializer';
import { optional, record } from '../core/record';
import type { Class } from '../core/sdk-object';
import { type Failure, type Success, tell } from './ask';
import type { Call, Calls } from './call';
import type { HttpInterface } from './http-interface';

type Telling<C> = {
  [Name in keyof C]: C[Name] extends (...args: infer Args) => Call<infer Answer>
    ? (...args: [...Args, success?: Success<Answer>, failure?: Failure]) => void
    : never;
};

const fields = {
  /** the address of the service itself */
  url: optional<string>(),
  deserializer: optional<Deserializer>(),
  http: optional<HttpInterface>(),
};

type Options = { url?: string; deserializer?: Deserializer; http?: HttpInterface };

/**
 * The base of a client that answers by callbacks. Each of its operations takes the arguments of its
 * call, then what to do with the answer and what to do with a failure.
 */
/* @__NO_SIDE_EFFECTS__ */
export function callbackClient<Interface extends Class, C extends Calls>(
  Interface: Interface,
  calls: C,
) {
  const Client = record(Interface, fields);
  for (const [name, call] of Object.entries<(...args: never[]) => Call>(calls)) {
    addOperations(Client, {
      [name](this: Options, ...args: unknown[]) {
        const [success, failure] = args.slice(call.length) as [Success?, Failure?];
        tell(this, call(...(args.slice(0, call.length) as never[])), success, failure);
      },
    });
  }
  return Client as new (
    options?: Options,
  ) => InstanceType<Interface> & Options & Telling<C>;
}
