import type { SecureStorage } from '@platform/storage/secureStorage.types';
import { type Guarded, g, type Test } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { logInfo } from '@/core/logging/console';
import { openSecrets } from '@/core/session/secrets';
import { getCustomerAccountConfig } from './config';

/** The customer's session and pending sign-in, stored among the device's secrets. Each shop has its own. */

const isSession = g.object({
  accessToken: g.string(),
  expiresAt: g.number(),
  idToken: g.string(),
  refreshToken: g.string(),
});
const isFarewell = g.object({ idToken: g.string() });
const isPkceTransaction = g.object({
  codeVerifier: g.string(),
  createdAt: g.number(),
  nonce: g.string(),
  requestId: g.string(),
  state: g.string(),
});

/** `expiresAt` is in milliseconds since 1970. */
export type CustomerAccountSession = Guarded<typeof isSession>;
export type PkceTransaction = Guarded<typeof isPkceTransaction>;

const secrets = openSecrets('Customer-Account-Service');

function createItem<T extends object>(name: string, isRecord: Test<T>) {
  const getKey = async () => `${name}:${(await getCustomerAccountConfig()).shopDomain}`;
  return {
    async get(storage: SecureStorage): Promise<T | undefined> {
      const text = await storage.get(await getKey()).catch(logInfo);
      return parseJSON(text, isRecord, { ignoreError: true });
    },
    async set(storage: SecureStorage, record: T): Promise<void> {
      await storage.set(await getKey(), JSON.stringify(record));
    },
    async remove(storage: SecureStorage): Promise<void> {
      await storage.remove(await getKey()).catch(logInfo);
    },
  };
}

const session = createItem('customer-account-session', isSession);
const farewell = createItem('customer-account-farewell', isFarewell);
const transaction = createItem('customer-account-pkce-transaction', isPkceTransaction);

export const getCustomerAccountSession = () => secrets.use(session.get);
export const setCustomerAccountSession = (record: CustomerAccountSession) =>
  secrets.use((storage) => session.set(storage, record));
export const removeCustomerAccountSession = () => secrets.use(session.remove);

export const getPkceTransaction = () => secrets.use(transaction.get);
export const setPkceTransaction = (record: PkceTransaction) =>
  secrets.use((storage) => transaction.set(storage, record));
export const removePkceTransaction = () => secrets.use(transaction.remove);

/** The session that has still to be ended at the identity service. */
export const getFarewell = () => secrets.use(farewell.get);
export const removeFarewell = () => secrets.use(farewell.remove);

/** Removes everything but a note that the session has to be ended. Gives whether there was a session. */
export const removeEverything = () =>
  secrets.clear(async (storage) => {
    const former = await session.get(storage);
    if (former) await farewell.set(storage, { idToken: former.idToken });
    await session.remove(storage);
    await transaction.remove(storage);
    return former !== undefined;
  });
