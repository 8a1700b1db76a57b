import type { Deserializer } from '../core/deserializer';
import type { Address } from '../core/http/escaped';
import type { IHttp } from '../core/http/i-http';
import { addressOf } from './address';
import type { Call, Read } from './call';
import type { HttpInterface } from './http-interface';

export type Success<Answer = unknown> = (answer: Answer, ...besides: unknown[]) => void;
export type Failure = (error?: unknown) => void;

/** Promises what is made. A failure is also written to the console. */
export async function logged<Made>(make: () => Made | Promise<Made>): Promise<Made> {
  try {
    return await make();
  } catch (error) {
    console.error(error);
    throw error;
  }
}

/** Sends a call and promises its answer. */
export function ask<Answer>(
  { http, deserializer }: { http?: IHttp; deserializer?: Deserializer },
  url: Address,
  { verb, body, read }: Pick<Call<Answer>, 'verb' | 'body' | 'read'>,
): Promise<Answer> {
  return logged(async () => {
    // The browser itself names the type of a form, with the boundary between its parts.
    const answer = await (body instanceof FormData
      ? http![verb](url, 'json', body)
      : http![verb](url, 'json', JSON.stringify(body) ?? null, 'application/json'));
    return readAnswer(answer, read, deserializer);
  });
}

/** Sends a call and hands its answer or its failure to one of two functions. */
export function tell<Answer>(
  client: { url?: string; http?: HttpInterface; deserializer?: Deserializer },
  { verb, path, query, body, read, besides = [] }: Call<Answer>,
  success?: Success<Answer>,
  failure?: Failure,
) {
  client
    .http![verb](addressOf(client.url!, path, query), JSON.stringify(body))
    ?.success(sent => {
      let answer: Answer;
      try {
        answer = readAnswer(sent, read, client.deserializer);
      } catch (error) {
        failure?.(error);
        return;
      }
      success?.(answer, ...besides);
    })
    .error(error => failure?.(error));
}

function readAnswer<Answer>(
  answer: unknown,
  read: Read<Answer> | undefined,
  deserializer: Deserializer | undefined,
): Answer {
  return read ? read(deserializer!.createJsInstance(answer) as never) : (answer as Answer);
}
