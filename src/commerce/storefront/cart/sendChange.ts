import type { CartPayload, SuccessfulCartPayload } from '@framework/commerce-datasource/cart/cartPayload';
import { ShopifyAPIError } from '@framework/commerce-datasource/records/ShopifyAPIError';
import type {
  AttributeInput,
  CartLineInput,
  CartLineUpdateInput,
} from '@framework/storefront-api/schema.generated';
import type { ChangeRequest, WantedLine } from './changeRequests';
import { findBuyerToken } from './ownBag';
import type { Shop } from './readBag';
import { handleShopifyErrors } from './ShopifyError';

/** The requests that change the bag at the shop. */

/** The shop's answer to a change. */
export type Answer = {
  payload: CartPayload | null | undefined;
  headers?: Readonly<Record<string, string>>;
};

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

async function removeLines({ cartVariables, sdk }: Shop, cartId: string, ids: string[]): Promise<Answer> {
  return { payload: (await sdk.cartApiLinesRemove({ cartId, ids, ...cartVariables })).cartLinesRemove };
}

/** A line in the bag is set to its quantity, so the same request may arrive twice. Attributes go along if they differ. */
function toUpdate({ inBag, quantity, line: { goods } }: WantedLine): CartLineUpdateInput {
  const isSame = ({ key, value }: AttributeInput) =>
    inBag?.attributes.some((other) => other.key === key && other.value === value);
  const { attributes } = goods;
  return { id: inBag?.id ?? '', quantity, ...(!attributes.every(isSame) && { attributes }) };
}

/** Sends a change. The shop takes all of its lines, or nothing. */
export async function sendChange(shop: Shop, request: ChangeRequest): Promise<Answer> {
  const { before, lines, operation, task } = request;
  const additions = lines.map(({ quantity, line: { goods } }) => ({ ...goods, quantity }));
  if (!before) return createBag(shop, additions);
  if (task.change.kind === 'other') return task.change.send(before.id);
  if (operation === 'addLines') return addLines(shop, before.id, additions);
  const updates = lines.map(toUpdate);
  if (operation === 'updateLines') return sendLineUpdates(shop, before.id, updates);
  return removeLines(
    shop,
    before.id,
    updates.map(({ id }) => id),
  );
}
