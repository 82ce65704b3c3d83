import type { SecureStorage } from '@platform/storage/secureStorage.types';
import { logError } from '@/core/logging/console';
import { openSecrets } from '@/core/session/secrets';
import { perSession } from '@/core/session/session';

/*
 * The customer's ids and tokens for the loyalty back-end, in the device's secure storage. If the storage can't be read,
 * it counts as empty, but a failed removal rejects: another person may use the app next.
 */

export type VoskAccessToken = {
  accessToken: string;
  expiresAt: string;
  refreshToken: string;
  refreshExpiresAt: string;
};

const CUSTOMER_ID = 'customer-id-ecommerce';
const VOSK_CUSTOMER_ID = 'vosk-customer-id';
const TOKEN = 'vosk-access-token';

/** The storage key of each property of the tokens. */
const tokenStorageKeys = [
  ['accessToken', TOKEN],
  ['expiresAt', `${TOKEN}-expires-at`],
  ['refreshToken', `${TOKEN}-refresh`],
  ['refreshExpiresAt', `${TOKEN}-refresh-expires-at`],
] as const satisfies readonly [keyof VoskAccessToken, string][];

const secrets = openSecrets('Ecommerce-Service');

async function read(storage: SecureStorage, key: string): Promise<string | undefined> {
  return (await storage.get(key).catch(logError)) || undefined;
}

/** Stores a value, or removes the stored one if the new one is empty. */
const write = (storage: SecureStorage, key: string, value: string | null | undefined): Promise<void> =>
  value ? storage.set(key, value) : storage.remove(key).catch(logError);

export const setCustomerId = (id: string) => secrets.use((storage) => write(storage, CUSTOMER_ID, id));
/** Returns the customer's id at the shop. */
export const getCustomerId = () => secrets.use((storage) => read(storage, CUSTOMER_ID));

export const setVoskCustomerId = (id: string) =>
  secrets.use((storage) => write(storage, VOSK_CUSTOMER_ID, id));
export const getVoskCustomerId = () => secrets.use((storage) => read(storage, VOSK_CUSTOMER_ID));

type StoredTokens = { [Property in keyof VoskAccessToken]?: string | null };

/**
 * The tokens that are being stored, which is slow on a phone. Callers neither wait for that, nor get a mixture of old
 * and new ones.
 */
const getPending = perSession((): { tokens?: StoredTokens } => ({}));

export async function storeVoskTokens(tokens: StoredTokens): Promise<void> {
  const pending = getPending();
  pending.tokens = tokens;
  try {
    await secrets.use(async (storage) => {
      for (const [property, storageKey] of tokenStorageKeys)
        await write(storage, storageKey, tokens[property]);
    });
  } finally {
    if (pending.tokens === tokens) pending.tokens = undefined;
  }
}

const readTokens = () =>
  secrets.use(async (storage) => {
    const tokens: StoredTokens = {};
    for (const [property, storageKey] of tokenStorageKeys) tokens[property] = await read(storage, storageKey);
    return tokens;
  });

/** Returns all tokens, or undefined if one is missing. */
export async function readVoskTokens(): Promise<VoskAccessToken | undefined> {
  const { accessToken, expiresAt, refreshToken, refreshExpiresAt } =
    getPending().tokens ?? (await readTokens());
  if (!accessToken || !expiresAt || !refreshToken || !refreshExpiresAt) return undefined;
  return { accessToken, expiresAt, refreshToken, refreshExpiresAt };
}

/** Removes the customer's ids and tokens. */
export const removeCustomerItems = () =>
  secrets.clear((storage) => {
    const storageKeys = [CUSTOMER_ID, VOSK_CUSTOMER_ID, ...tokenStorageKeys.map(([, key]) => key)];
    return Promise.all(storageKeys.map((key) => storage.remove(key)));
  });
