/*
 * Encrypts named texts with AES-GCM and stores them in IndexedDB. Both directions use one shared
 * key, which is read from the same object store or made and stored at first use. A failure on the
 * way ends in notKept, so callers get undefined instead of a rejection.
 */
import type { ProtectedStore } from '../bridge.ts';

interface Secret {
  iv: Uint8Array<ArrayBuffer>;
  content: ArrayBuffer;
}

/**
 * Secrets lie encrypted in the browser's database, beside a key that no script can export.
 * Where the browser has no cryptography (an address without HTTPS) or no database, nothing is kept.
 */
export const protectedStore: ProtectedStore = {
  get: name => open(name).catch(notKept),
  set: (name, value) => lock(name, value).catch(notKept),
};

function notKept(reason: unknown): undefined {
  console.warn('This browser keeps no secrets:', reason);
}

async function lock(name: string, value: string): Promise<void> {
  // AES-GCM must not meet the same iv twice under one key, so each write draws a new one and
  // stores it for decrypting.
  const iv = crypto.getRandomValues(new Uint8Array(12));
  const text = new TextEncoder().encode(value);
  const content = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await key(), text);
  await write(name, { iv, content });
}

async function open(name: string): Promise<string | undefined> {
  const secret = await read<Secret>(name);
  if (!secret) return undefined;
  const { iv, content } = secret;
  const text = await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, await key(), content);
  return new TextDecoder().decode(text);
}

const keyName = '*key';
/**
 * The promise is kept, not the key, so that calls at the same time share one key instead of each
 * making its own.
 */
let known: Promise<CryptoKey> | undefined;

function key(): Promise<CryptoKey> {
  known ??= read<CryptoKey>(keyName).then(async stored => {
    if (stored) return stored;
    const made = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
      'encrypt',
      'decrypt',
    ]);
    // Stored before it is handed out: a secret under a key that was not saved could not be read
    // after a restart.
    await write(keyName, made);
    return made;
  });
  return known;
}

const storeName = 'protected';

function database(): Promise<IDBDatabase> {
  const opening = indexedDB.open('platform', 1);
  // Runs only when the browser has no database of this name yet.
  opening.onupgradeneeded = () => opening.result.createObjectStore(storeName);
  return result(opening);
}

async function read<T>(name: string): Promise<T | undefined> {
  const secrets = (await database()).transaction(storeName).objectStore(storeName);
  return result(secrets.get(name));
}

async function write(name: string, value: Secret | CryptoKey): Promise<void> {
  const secrets = (await database()).transaction(storeName, 'readwrite').objectStore(storeName);
  await result(secrets.put(value, name));
}

function result<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}
