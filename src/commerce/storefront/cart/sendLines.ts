import type {
  AttributeInput,
  CartLineInput,
  CartLineUpdateInput,
} from '@framework/storefront-api/schema.generated';
import { findBuyerToken } from './ownBag';
import type { Shop } from './readBag';
import type { BagLine } from './rememberedBag';
import type { Answer } from './requests';

/** The contents of a line. */
export type Goods = { attributes: AttributeInput[]; merchandiseId: string };

/** The number of pieces that a line is to have, which the bag may lack. */
type Wanted = { goods: Goods; line?: BagLine; quantity: number };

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

export async function updateAll(
  { cartVariables, sdk }: Shop,
  cartId: string,
  lines: CartLineUpdateInput[],
): Promise<Answer> {
  return { payload: (await sdk.cartApiLinesUpdate({ cartId, lines, ...cartVariables })).cartLinesUpdate };
}

/**
 * Brings lines to their numbers by one request; the shop takes all of it, or nothing. First come the lines that the bag
 * lacks. The others get their number itself, so that the same request may arrive twice.
 */
export async function sendLines(
  shop: Shop,
  cartId: string | undefined,
  wanted: readonly Wanted[],
): Promise<Answer> {
  const missing = wanted.flatMap(({ goods, line, quantity }) => (line ? [] : { ...goods, quantity }));
  if (!cartId) return createBag(shop, missing);
  if (missing.length) return addLines(shop, cartId, missing);
  const unwanted = wanted.flatMap(({ line, quantity }) => (line && !quantity ? line.id : []));
  if (unwanted.length) {
    const { cartVariables, sdk } = shop;
    return {
      payload: (await sdk.cartApiLinesRemove({ cartId, ids: unwanted, ...cartVariables })).cartLinesRemove,
    };
  }
  const lines = wanted.flatMap(({ goods: { attributes }, line, quantity }) => {
    const isSame = ({ key, value }: AttributeInput) =>
      line?.attributes.some((other) => other.key === key && other.value === value);
    return line ? { id: line.id, quantity, ...(!attributes.every(isSame) && { attributes }) } : [];
  });
  return updateAll(shop, cartId, lines);
}
