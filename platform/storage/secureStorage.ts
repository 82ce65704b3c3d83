import { runExclusiveAcrossBrowserTabs } from '@platform/device/browserTabs';
import { openBrowserDatabase } from './browserDatabase';
import type { SecureStorage } from './secureStorage.types';

const DEFAULT_SERVICE = 'default';

const request = openBrowserDatabase('corla-secure', ['items', 'keys']);

export function secureStorage(service = DEFAULT_SERVICE): SecureStorage {
  const prefix = `${service}/`;
  return {
    async keys() {
      const all = await request<IDBValidKey[]>('items', 'readonly', (store) => store.getAllKeys());
      return all.flatMap((key) => (String(key).startsWith(prefix) ? [String(key).slice(prefix.length)] : []));
    },
    async get(key) {
      // Requested in parallel, since the app's start waits for both.
      const [item] = await Promise.all([
        request<Item | undefined>('items', 'readonly', (store) => store.get(prefix + key)),
        findEncryptionKey(),
      ]);
      if (!item) return null;
      const data = await crypto.subtle.decrypt(
        { name: 'AES-GCM', iv: item.iv },
        await getEncryptionKey(),
        item.data,
      );
      return new TextDecoder().decode(data);
    },
    async set(key, value) {
      const iv = crypto.getRandomValues(new Uint8Array(12));
      const text = new TextEncoder().encode(value);
      const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await getEncryptionKey(), text);
      await request('items', 'readwrite', (store) => store.put({ iv, data } satisfies Item, prefix + key));
    },
    async remove(key) {
      await request('items', 'readwrite', (store) => store.delete(prefix + key));
    },
  };
}

type Item = { iv: Uint8Array<ArrayBuffer>; data: ArrayBuffer };

const readEncryptionKey = () =>
  request<CryptoKey | undefined>('keys', 'readonly', (store) => store.get('main'));

let storedKey: Promise<CryptoKey | undefined> | undefined;

/** Returns the stored key, if there is one. After a read error, `createEncryptionKey` reads it again. */
function findEncryptionKey(): Promise<CryptoKey | undefined> {
  storedKey ??= readEncryptionKey().catch(() => undefined);
  return storedKey;
}

let encryptionKey: Promise<CryptoKey> | undefined;

function getEncryptionKey(): Promise<CryptoKey> {
  encryptionKey ??= findEncryptionKey().then((stored) => stored ?? createEncryptionKey());
  return encryptionKey;
}

/** Only one tab may create the key, which all tabs share. */
const createEncryptionKey = () =>
  runExclusiveAcrossBrowserTabs('corla-secure-key', async () => {
    const stored = await readEncryptionKey();
    if (stored) return stored;
    const newKey = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
      'encrypt',
      'decrypt',
    ]);
    await request('keys', 'readwrite', (store) => store.put(newKey, 'main'));
    return newKey;
  });
