import { fail, ok } from '@framework/results/results';
import { MissingCustomerAccessToken } from '../chain/failures';
import type { CustomerStore } from './customerStore';
import { CUSTOMER_ACCESS_TOKEN_KEY } from './storage';

/** Signed-in customers' tokens. They take precedence over the stored ones. */
const tokensByShop = new Map<string, string>();

export async function setCustomerAccessToken(
  { shop, storage }: CustomerStore,
  { accessToken }: { accessToken: string },
): Promise<void> {
  tokensByShop.set(shop, accessToken);
  await storage.set(CUSTOMER_ACCESS_TOKEN_KEY, accessToken);
}

export async function removeCustomerAccessToken({ shop, storage }: CustomerStore): Promise<void> {
  tokensByShop.delete(shop);
  await storage.remove(CUSTOMER_ACCESS_TOKEN_KEY);
}

/** Adds the signed-in customer's token to the variables. */
export const withCustomerAccessToken =
  ({ shop, storage }: CustomerStore) =>
  async <V extends object>(variables: V) => {
    const stored = await storage.get(CUSTOMER_ACCESS_TOKEN_KEY);
    const customerAccessToken = tokensByShop.get(shop) ?? stored;
    return customerAccessToken ? ok({ ...variables, customerAccessToken }) : fail(MissingCustomerAccessToken);
  };
