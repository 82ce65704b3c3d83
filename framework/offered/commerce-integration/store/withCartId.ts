import { withAccessScopes } from '@framework/commerce-integration/store/withAccessScopes';
import { makeAsyncRequest } from '@framework/offered/commerce-integration/chain/makeAsyncRequest';
import { flatMapAsync } from '@framework/offered/results/flatMapAsync';
import { fail, isOk, ok, pipe } from '@framework/results/results';
import type { Sdk } from '../operations/operations';
import type { CustomerStore } from './customerStore';
import { CART_ID_KEY, CUSTOMER_ACCESS_TOKEN_KEY } from './storage';

async function createCart(sdk: Sdk, store: CustomerStore): Promise<string | undefined> {
  const customerAccessToken = await store.storage.get(CUSTOMER_ACCESS_TOKEN_KEY);
  const created = await pipe(
    ok({ input: { buyerIdentity: { customerAccessToken: customerAccessToken ?? undefined }, lines: [] } }),
    flatMapAsync(withAccessScopes(store)),
    flatMapAsync(makeAsyncRequest(sdk.cartApiObjectCreate)),
  );
  return isOk(created) ? created.ok.data.cartCreate?.cart?.id : undefined;
}

/** Adds the id of the device's cart to the variables. Creates a cart if there is none yet. */
export const withCartId =
  (sdk: Sdk, store: CustomerStore) =>
  async <V extends object>(variables: V) => {
    const stored = await store.storage.get(CART_ID_KEY);
    if (stored) return ok({ ...variables, cartId: stored });
    const cartId = await createCart(sdk, store);
    if (!cartId) return fail({ errors: [{ message: 'Could not resolve a valid cartId.' }] });
    await store.storage.set(CART_ID_KEY, cartId);
    return ok({ ...variables, cartId });
  };
