import type { DataSourceResult } from '@framework/commerce-integration/chain/failures';
import { makeAsyncRequest } from '@framework/offered/commerce-integration/chain/makeAsyncRequest';
import { mapOk, ok } from '@framework/results/results';
import { readResourceId } from '@framework/storefront-api/ids';
import type { Sdk } from '../operations/operations';
import type { CustomerStore } from '../store/customerStore';
import { CART_ID_KEY } from '../store/storage';

type Token = { accessToken: string };

/** Associates the guest's cart with the customer who has just signed in. Resolves to the token. */
export const createAssociateCustomerToCartId =
  (sdk: Sdk, { storage }: CustomerStore) =>
  async <T extends Token>(token: T): Promise<DataSourceResult<T>> => {
    const customerAccessToken = token.accessToken;
    const cartId = (await storage.get(CART_ID_KEY)) ?? '';
    const decodedId = readResourceId(cartId);
    if (decodedId?.startsWith('gid://shopify/Checkout')) {
      const associate = makeAsyncRequest(sdk.checkoutCustomerAssociateV2);
      return mapOk(() => token)(await associate({ checkoutId: cartId, customerAccessToken }));
    }
    if (decodedId?.startsWith('gid://shopify/Cart')) {
      const associate = makeAsyncRequest(sdk.setCartUserToken);
      return mapOk(() => token)(await associate({ cartId, buyerIdentity: { customerAccessToken } }));
    }
    return ok(token);
  };
