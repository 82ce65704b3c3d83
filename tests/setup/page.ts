import 'fake-indexeddb/auto';
import { webcrypto } from 'node:crypto';
import './node';

/* Browser APIs that Node.js lacks, so that the platform's browser modules run in tests. */

const values = new Map<string, string>();
const localStorage = {
  getItem: (key: string) => values.get(key) ?? null,
  setItem: (key: string, value: string) => void values.set(key, value),
  removeItem: (key: string) => void values.delete(key),
};
// Like a page's storage, it has its keys as properties.
globalThis.localStorage = new Proxy(localStorage as Storage, {
  ownKeys: () => [...values.keys()],
  getOwnPropertyDescriptor: (_target, key) => ({
    value: values.get(String(key)),
    enumerable: true,
    configurable: true,
  }),
});
beforeEach(() => values.clear());

const page = {
  languages: ['en-US'],
  userAgent: 'Test',
  locks: { request: (_name: string, task: () => unknown) => task() },
  permissions: { query: async () => ({ state: 'prompt' }) },
  geolocation: { getCurrentPosition: (_onPosition: unknown, onFailure: () => void) => onFailure() },
};
Object.defineProperty(globalThis, 'navigator', { value: page, configurable: true, writable: true });
Object.assign(globalThis, { Notification: { requestPermission: async () => 'default' } });
globalThis.crypto ??= webcrypto as Crypto;
