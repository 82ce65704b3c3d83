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

/** The storage key of each property of the tokens' record. */
const tokenItems = [
  ['accessToken', TOKEN],
  ['expiresAt', `${TOKEN}-expires-at`],
  ['refreshToken', `${TOKEN}-refresh`],
  ['refreshExpiresAt', `${TOKEN}-refresh-expires-at`],
] as const satisfies readonly [keyof VoskAccessToken, string][];

const secrets = openSecrets('Ecommerce-Service');

async function read(storage: SecureStorage, item: string): Promise<string | undefined> {
  return (await storage.get(item).catch(logError)) || undefined;
}

/** An empty value also removes the older one. */
const write = (storage: SecureStorage, item: string, value: string | null | undefined): Promise<void> =>
  value ? storage.set(item, value) : storage.remove(item).catch(logError);

export const setCustomerId = (id: string) => secrets.use((storage) => write(storage, CUSTOMER_ID, id));
export const getCustomerId = () => secrets.use((storage) => read(storage, CUSTOMER_ID));
export const removeCustomerId = () => secrets.clear((storage) => storage.remove(CUSTOMER_ID));

export const setVoskCustomerId = (id: string) =>
  secrets.use((storage) => write(storage, VOSK_CUSTOMER_ID, id));
export const getVoskCustomerId = () => secrets.use((storage) => read(storage, VOSK_CUSTOMER_ID));
export const removeVoskCustomerId = () => secrets.clear((storage) => storage.remove(VOSK_CUSTOMER_ID));

type StoredPair = { [Member in keyof VoskAccessToken]?: string | null };

/**
 * The tokens that are being stored, which is slow on a phone. Callers neither wait for that, nor read an incomplete
 * pair.
 */
const getPending = perSession((): { pair?: StoredPair } => ({}));

export async function setVoskAccessToken(pair: StoredPair): Promise<void> {
  const pending = getPending();
  pending.pair = pair;
  try {
    await secrets.use(async (storage) => {
      for (const [member, item] of tokenItems) await write(storage, item, pair[member]);
    });
  } finally {
    if (pending.pair === pair) pending.pair = undefined;
  }
}

const readPair = () =>
  secrets.use(async (storage) => {
    const pair: StoredPair = {};
    for (const [member, item] of tokenItems) pair[member] = await read(storage, item);
    return pair;
  });

/** Returns all tokens, or undefined if one is missing. */
export async function getVoskAccessToken(): Promise<VoskAccessToken | undefined> {
  const { accessToken, expiresAt, refreshToken, refreshExpiresAt } = getPending().pair ?? (await readPair());
  if (!accessToken || !expiresAt || !refreshToken || !refreshExpiresAt) return undefined;
  return { accessToken, expiresAt, refreshToken, refreshExpiresAt };
}

export const removeVoskAccessToken = () =>
  secrets.clear((storage) => Promise.all(tokenItems.map(([, item]) => storage.remove(item))));

/** Removes the customer's ids and tokens. */
export const removeCustomerItems = () =>
  Promise.all([removeCustomerId(), removeVoskAccessToken(), removeVoskCustomerId()]);
