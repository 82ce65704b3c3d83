import {
  type CartPayload,
  isCartLost,
  type SuccessfulCartPayload,
} from '@framework/commerce-datasource/cart/cartPayload';
import type { CartApiObjectFragment } from '@framework/commerce-datasource/operations/answers.generated';
import { ShopifyAPIError } from '@framework/commerce-datasource/records/ShopifyAPIError';
import type {
  AttributeInput,
  CartLineInput,
  CartLineUpdateInput,
} from '@framework/storefront-api/schema.generated';
import { findLine, getTargetQuantity, type LineTarget } from './lineTargets';
import { findBuyerToken } from './ownBag';
import type { Shop } from './readBag';
import { handleShopifyErrors, ShopifyError } from './ShopifyError';

/** The requests that change the bag at the shop. */

/** The shop's answer to a change. */
export type Answer = {
  payload: CartPayload | null | undefined;
  headers?: Readonly<Record<string, string>>;
};

/** Whether a change has failed because the shop no longer has the bag. */
export const isBagLost = (error: unknown): boolean =>
  error instanceof ShopifyError && isCartLost(error.userErrors);

/** Gives the bag as the shop has changed it, or fails with the reasons of a refusal. */
export function requirePayload(message: string, { headers, payload }: Answer): SuccessfulCartPayload {
  const { cart, userErrors } = payload ?? {};
  handleShopifyErrors(userErrors, message, headers);
  if (!payload || !cart) throw new ShopifyAPIError(message);
  return { ...payload, cart };
}

/** The message of the error when the shop refuses to make a bag. */
export const NEW_BAG_REFUSED = 'Unable to add to new cart';

/** Makes a new bag. */
export async function createBag(shop: Shop, lines: CartLineInput[]): Promise<Answer> {
  const input = { buyerIdentity: { customerAccessToken: await findBuyerToken(shop) }, lines };
  const { data, headers } = await shop.sdk.cartApiObjectCreate({ input, ...shop.cartVariables });
  return { headers, payload: data.cartCreate };
}

export async function addLines(
  { cartVariables, sdk }: Shop,
  cartId: string,
  lines: CartLineInput[],
): Promise<Answer> {
  const { data, headers } = await sdk.cartApiLinesAdd({ cartId, lines, ...cartVariables });
  return { headers, payload: data.cartLinesAdd };
}

export async function sendLineUpdates(
  { cartVariables, sdk }: Shop,
  cartId: string,
  lines: CartLineUpdateInput[],
): Promise<Answer> {
  return { payload: (await sdk.cartApiLinesUpdate({ cartId, lines, ...cartVariables })).cartLinesUpdate };
}

/**
 * Brings lines to their targets by one request, which either adds, removes or changes them. The shop takes all of it, or
 * nothing. A line that is in the bag is set to its quantity, so the same request may arrive twice.
 */
export async function sendLines(
  shop: Shop,
  cart: CartApiObjectFragment | undefined,
  targets: readonly LineTarget[],
): Promise<Answer> {
  const wanted = targets.map((target) => ({
    ...target,
    line: findLine(cart, target),
    quantity: getTargetQuantity(target),
  }));
  const missing = wanted.flatMap(({ goods, line, quantity }) => (line ? [] : { ...goods, quantity }));
  if (!cart) return createBag(shop, missing);
  if (missing.length) return addLines(shop, cart.id, missing);
  const ids = wanted.flatMap(({ line, quantity }) => (line && !quantity ? line.id : []));
  if (ids.length) {
    const answer = await shop.sdk.cartApiLinesRemove({ cartId: cart.id, ids, ...shop.cartVariables });
    return { payload: answer.cartLinesRemove };
  }
  const lines = wanted.flatMap(({ goods: { attributes }, line, quantity }) => {
    const isSame = ({ key, value }: AttributeInput) =>
      line?.attributes.some((other) => other.key === key && other.value === value);
    return line ? { id: line.id, quantity, ...(!attributes.every(isSame) && { attributes }) } : [];
  });
  return sendLineUpdates(shop, cart.id, lines);
}
