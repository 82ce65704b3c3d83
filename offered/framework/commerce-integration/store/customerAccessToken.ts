import { MissingCustomerAccessToken } from '../failures';
import type { CustomerStore } from './customerStore';
import { CUSTOMER_ACCESS_TOKEN_KEY } from './storage';

type TokenStore = Pick<CustomerStore, 'shop' | 'storage'>;

/** Signed-in customers' tokens. They take precedence over the stored ones. */
const tokensByShop = new Map<string, string>();

export async function setCustomerAccessToken(
  { shop, storage }: TokenStore,
  { accessToken }: { accessToken: string },
): Promise<void> {
  tokensByShop.set(shop, accessToken);
  await storage.set(CUSTOMER_ACCESS_TOKEN_KEY, accessToken);
}

export async function removeCustomerAccessToken({ shop, storage }: TokenStore): Promise<void> {
  tokensByShop.delete(shop);
  await storage.remove(CUSTOMER_ACCESS_TOKEN_KEY);
}

/** Returns the signed-in customer's token. Fails if nobody is signed in. */
export async function getCustomerAccessToken({ shop, storage }: TokenStore): Promise<string> {
  const stored = await storage.get(CUSTOMER_ACCESS_TOKEN_KEY);
  const token = tokensByShop.get(shop) ?? stored;
  if (!token) throw MissingCustomerAccessToken;
  return token;
}

/** Runs a function, and signs the customer out if it fails. */
export async function signOutOnFailure<T>(store: TokenStore, run: () => Promise<T>): Promise<T> {
  try {
    return await run();
  } catch (failure) {
    // An error of the storage must not hide the failure.
    await removeCustomerAccessToken(store).catch(() => undefined);
    throw failure;
  }
}
