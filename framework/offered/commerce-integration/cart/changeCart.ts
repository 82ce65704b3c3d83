import { normalizeCart } from '@framework/commerce-integration/cart/normalizeCart';
import {
  dataSourceFnBuilder,
  withMapInput,
  withMapOutput,
} from '@framework/commerce-integration/chain/dataSourceFn';
import type {
  CartApiLinesAddMutation,
  CartApiLinesRemoveMutation,
  CartApiLinesUpdateMutation,
} from '@framework/commerce-integration/operations/responses.generated';
import { withAccessScopes } from '@framework/commerce-integration/store/withAccessScopes';
import { flatMapAsync } from '@framework/offered/results/flatMapAsync';
import { fail, mapOk, pipe } from '@framework/results/results';
import type { RawResponse } from '@framework/storefront-api/graphQLClient';
import type { Sdk } from '../operations/operations';
import type { CustomerStore } from '../store/customerStore';
import { withCartId } from '../store/withCartId';
import { validateCartMutation } from './validateCart';

const NO_VARIANT = { errors: [{ message: "A variantId is required to use addToCart with Shopify's api." }] };

const withCart =
  (sdk: Sdk, store: CustomerStore) =>
  <V extends object>(variables: V) =>
    pipe(withCartId(sdk, store)(variables), flatMapAsync(withAccessScopes(store)));

export const createAddCartItemBuilder = (sdk: Sdk, store: CustomerStore) =>
  pipe(
    dataSourceFnBuilder(sdk.cartApiLinesAdd),
    withMapInput(async ({ variantId, quantity }: { variantId?: string; quantity?: number }) =>
      variantId
        ? withCart(sdk, store)({ lines: [{ merchandiseId: variantId, quantity }] })
        : fail(NO_VARIANT),
    ),
    withMapOutput(async ({ data }: RawResponse<CartApiLinesAddMutation>) =>
      pipe(data.cartLinesAdd, validateCartMutation, mapOk(normalizeCart)),
    ),
  );

export const createRemoveCartItemBuilder = (sdk: Sdk, store: CustomerStore) =>
  pipe(
    dataSourceFnBuilder(sdk.cartApiLinesRemove),
    withMapInput(({ id }: { id: string }) => withCart(sdk, store)({ ids: [id] })),
    withMapOutput(async ({ cartLinesRemove }: CartApiLinesRemoveMutation) =>
      pipe(cartLinesRemove, validateCartMutation, mapOk(normalizeCart)),
    ),
  );

export const createUpdateCartItemBuilder = (sdk: Sdk, store: CustomerStore) =>
  pipe(
    dataSourceFnBuilder(sdk.cartApiLinesUpdate),
    withMapInput(({ id, quantity }: { id: string; quantity: number }) =>
      withCart(sdk, store)({ lines: [{ id, quantity }] }),
    ),
    withMapOutput(async ({ cartLinesUpdate }: CartApiLinesUpdateMutation) =>
      pipe(cartLinesUpdate, validateCartMutation, mapOk(normalizeCart)),
    ),
  );
