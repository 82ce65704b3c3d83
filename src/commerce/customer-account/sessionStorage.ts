import { secureStorage } from '@platform/secureStorage';
import { type Guarded, g, type Test } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { logInfo } from '@/core/logging/console';
import { runExclusive } from '@/core/storage/runExclusive';
import { watchSignOut } from '@/state/session/signOut/signOuts';
import { getCustomerAccountConfig } from './config';

/** What signs the customer in, among the device's secrets. Each shop keeps its own. */

const isSession = g.object({
  accessToken: g.string(),
  expiresAt: g.number(),
  idToken: g.string(),
  refreshToken: g.string(),
});
const isPkceTransaction = g.object({
  codeVerifier: g.string(),
  createdAt: g.number(),
  nonce: g.string(),
  requestId: g.string(),
  state: g.string(),
});

/** Its expiry is in milliseconds since 1970. */
export type CustomerAccountSession = Guarded<typeof isSession>;
export type PkceTransaction = Guarded<typeof isPkceTransaction>;

const storage = secureStorage('Customer-Account-Service');

/** Reads and writes wait for those before them. */
const inOrder = <T>(access: () => Promise<T>): Promise<T> => runExclusive('customer-account', access);

function createItem<T extends object>(name: string, isRecord: Test<T>) {
  const getKey = async () => `${name}:${(await getCustomerAccountConfig()).shopDomain}`;
  return {
    async get(): Promise<T | undefined> {
      const key = await getKey();
      const text = await storage.get(key).catch(logInfo);
      return parseJSON(text, isRecord, { ignoreError: true });
    },
    async set(record: T): Promise<void> {
      const key = await getKey();
      await storage.set(key, JSON.stringify(record)).catch(logInfo);
    },
    async remove(): Promise<void> {
      const key = await getKey();
      await storage.remove(key).catch(logInfo);
    },
  };
}

const session = createItem('customer-account-session', isSession);
const transaction = createItem('customer-account-pkce-transaction', isPkceTransaction);

export const getCustomerAccountSession = () => inOrder(session.get);
export const removeCustomerAccountSession = () => inOrder(session.remove);

/** Refuses the session of a customer who has signed out since the watch began. */
export const setCustomerAccountSession = (record: CustomerAccountSession, assertSignedIn = watchSignOut()) =>
  inOrder(async () => {
    assertSignedIn();
    await session.set(record);
  });

export const getPkceTransaction = () => inOrder(transaction.get);
export const setPkceTransaction = (record: PkceTransaction) => inOrder(() => transaction.set(record));
export const removePkceTransaction = () => inOrder(transaction.remove);

/** `signOut` runs when no write is under way, so that none that was begun before can follow. */
export const removeEverything = (signOut: () => void) =>
  inOrder(async () => {
    signOut();
    await session.remove();
    await transaction.remove();
  });
