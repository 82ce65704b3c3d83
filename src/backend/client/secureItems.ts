import { secureStorage } from '@platform/secureStorage';
import { logError } from '@/core/logging/console';
import { runExclusive } from '@/core/storage/runExclusive';
import { countSignOut } from '@/state/session/signOut/signOuts';

/** What the device keeps of the customer for the back-end. A store that fails is as good as empty. */

export type VoskAccessToken = {
  accessToken: string;
  expiresAt: string;
  refreshToken: string;
  refreshExpiresAt: string;
};

const CUSTOMER_ID = 'customer-id-ecommerce';
const VOSK_CUSTOMER_ID = 'vosk-customer-id';
const TOKEN = 'vosk-access-token';

/** Where each member of a token pair is kept. */
const tokenItems = [
  ['accessToken', TOKEN],
  ['expiresAt', `${TOKEN}-expires-at`],
  ['refreshToken', `${TOKEN}-refresh`],
  ['refreshExpiresAt', `${TOKEN}-refresh-expires-at`],
] as const satisfies readonly [keyof VoskAccessToken, string][];

const storage = secureStorage('Ecommerce-Service');

/** One thing at a time is done with an item: what is written last stays. */
const use = <T>(item: string, task: () => Promise<T>) => runExclusive(`secure/${item}`, task).catch(logError);

async function read(item: string): Promise<string | undefined> {
  const text = await use(item, () => storage.get(item));
  return text || undefined;
}

const remove = (item: string): Promise<void> => use(item, () => storage.remove(item));

/** A value that is empty, or that the store refuses, leaves nothing behind: not even an older one. */
const write = (item: string, value: string | null | undefined): Promise<void> =>
  use(item, async () => {
    try {
      if (value) return await storage.set(item, value);
    } catch (error) {
      logError(error);
    }
    await storage.remove(item);
  });

/** The commerce platform's id of the customer. */
export const setCustomerId = (id: string): Promise<void> => write(CUSTOMER_ID, id);
export const getCustomerId = (): Promise<string | undefined> => read(CUSTOMER_ID);
export const removeCustomerId = (): Promise<void> => remove(CUSTOMER_ID);

/** The back-end's own id of the customer. */
export const setVoskCustomerId = (id: string): Promise<void> => write(VOSK_CUSTOMER_ID, id);
export const getVoskCustomerId = (): Promise<string | undefined> => read(VOSK_CUSTOMER_ID);
export const removeVoskCustomerId = (): Promise<void> => remove(VOSK_CUSTOMER_ID);

/**
 * Fails only when its caller's check does: a pair that took a while to come is not kept once its customer has signed
 * out.
 */
export const setVoskAccessToken = (
  pair: { [Member in keyof VoskAccessToken]?: string | null },
  assertSignedIn = () => {},
): Promise<void> =>
  runExclusive(TOKEN, async () => {
    assertSignedIn();
    for (const [member, item] of tokenItems) await write(item, pair[member]);
    assertSignedIn();
  });

/** The whole pair or nothing. */
export const getVoskAccessToken = (): Promise<VoskAccessToken | undefined> =>
  runExclusive(TOKEN, async () => {
    const pair: Partial<VoskAccessToken> = {};
    for (const [member, item] of tokenItems) pair[member] = await read(item);
    const { accessToken, expiresAt, refreshToken, refreshExpiresAt } = pair;
    if (!accessToken || !expiresAt || !refreshToken || !refreshExpiresAt) return undefined;
    return { accessToken, expiresAt, refreshToken, refreshExpiresAt };
  });

/** Part of signing out: what is still being fetched for the customer is not kept either. */
export function removeVoskAccessToken(): Promise<void> {
  countSignOut();
  return runExclusive(TOKEN, async () => {
    for (const [, item] of tokenItems) await remove(item);
  });
}
