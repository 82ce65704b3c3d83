import type { RegionCode } from '@framework/env/config';
import { env } from '@framework/env/env';
import type { SecureStorage } from '@platform/storage/secureStorage.types';
import { REGION } from '@/core/enums/regions';
import { type Guarded, g, type Predicate } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { logInfo } from '@/core/logging/console';
import { openSecrets } from '@/core/session/secrets';
import { getCustomerAccountConfig } from './config';

/* The customer's session and pending sign-in, in the device's secure storage. Each region's shop has its own. */

const isSession = g.object({
  accessToken: g.string(),
  expiresAt: g.number(),
  idToken: g.string(),
  // Missing in sessions of earlier versions.
  issuedAt: g.number().optional(),
  refreshToken: g.string(),
});
const isPendingLogout = g.object({ idToken: g.string() });
const isPkceTransaction = g.object({
  codeVerifier: g.string(),
  createdAt: g.number(),
  nonce: g.string(),
  state: g.string(),
});

const isCachedCustomer = g.object({
  subject: g.string(),
  id: g.string(),
  displayName: g.string().maybe(),
  firstName: g.string(),
  lastName: g.string(),
  emailAddress: g.object({ emailAddress: g.string().maybe(), marketingState: g.string().maybe() }).maybe(),
  phoneNumber: g.object({ phoneNumber: g.string().maybe(), marketingState: g.string().maybe() }).maybe(),
});

/** Both times are in milliseconds since 1970, by the shop's clock. */
export type CustomerAccountSession = Guarded<typeof isSession>;
export type PkceTransaction = Guarded<typeof isPkceTransaction>;
/** The customer's last known record, with their id at the identity service. */
type CachedCustomer = Guarded<typeof isCachedCustomer>;

const secrets = openSecrets('Customer-Account-Service');

const getShopDomain = (region: RegionCode): string =>
  new URL(env.dataSource.shopify.shop[region].baseUrl).hostname;

/** Creates a storage item with one record per shop; by default the current region's. */
function createItem<T extends object>(name: string, isRecord: Predicate<T>) {
  const getKey = async (region?: RegionCode) =>
    `${name}:${region ? getShopDomain(region) : (await getCustomerAccountConfig()).shopDomain}`;
  return {
    async get(storage: SecureStorage, region?: RegionCode): Promise<T | undefined> {
      const text = await storage.get(await getKey(region)).catch(logInfo);
      return parseJSON(text, isRecord, { ignoreError: true });
    },
    async set(storage: SecureStorage, record: T, region?: RegionCode): Promise<void> {
      await storage.set(await getKey(region), JSON.stringify(record));
    },
    async remove(storage: SecureStorage, region?: RegionCode): Promise<void> {
      await storage.remove(await getKey(region));
    },
  };
}

const session = createItem('customer-account-session', isSession);
const pendingLogout = createItem('customer-account-farewell', isPendingLogout);
const transaction = createItem('customer-account-pkce-transaction', isPkceTransaction);
const cachedCustomer = createItem('customer-account-known', isCachedCustomer);

export const getCustomerAccountSession = () => secrets.use(session.get);
export const setCustomerAccountSession = (record: CustomerAccountSession) =>
  secrets.use((storage) => session.set(storage, record));

export const getPkceTransaction = () => secrets.use(transaction.get);
export const setPkceTransaction = (record: PkceTransaction) =>
  secrets.use((storage) => transaction.set(storage, record));
export const removePkceTransaction = () =>
  secrets.use((storage) => transaction.remove(storage).catch(logInfo));

export const getCachedCustomer = () => secrets.use(cachedCustomer.get);
export const setCachedCustomer = (record: CachedCustomer) =>
  secrets.use((storage) => cachedCustomer.set(storage, record));

/** The session that has yet to be ended at the identity service. */
export const getPendingLogout = (region?: RegionCode) =>
  secrets.use((storage) => pendingLogout.get(storage, region));
export const setPendingLogout = (idToken: string) =>
  secrets.use((storage) => pendingLogout.set(storage, { idToken }));
export const removePendingLogout = (region?: RegionCode) =>
  secrets.use((storage) => pendingLogout.remove(storage, region).catch(logInfo));

/**
 * Removes the data of all regions. Stores a pending logout for each session, which has yet to be ended at the identity
 * service.
 */
export const removeAllSessions = () =>
  secrets.clear(async (storage) => {
    const remove = async (region: REGION) => {
      const previous = await session.get(storage, region);
      if (previous) await pendingLogout.set(storage, { idToken: previous.idToken }, region);
      const items = [session, transaction, cachedCustomer];
      await Promise.all(items.map((item) => item.remove(storage, region)));
    };
    await Promise.all(Object.values(REGION).map(remove));
  });
