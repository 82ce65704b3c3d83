import type { RegionCode } from '@framework/env/config';
import { fetchNodes } from '@framework/storefront-api/fetchNodes';
import { decodeId } from '@framework/storefront-api/ids';
import type { Money } from '@framework/storefront-api/schema.generated';
import { withAppCheckToken } from '@/commerce/appCheckAttribute';
import { getAppCheckToken } from '@/commerce/appCheckToken';
import { generateEntryHash } from '@/commerce/products/entryHash';
import { ENTRY_EMAIL_KEY, ENTRY_HASH_KEY, ENTRY_PRODUCT_TITLE_KEY } from '@/core/constants';
import { logSentryError } from '@/core/logging/crashReports';
import * as documents from './drawings.documents';
import type { CartCreateMutation, CartQuery } from './drawings.generated';
import { getRequestContext } from './requestContext';
import { openDrawingsClient } from './storeClients';

/* Requests to the drawings store, which only sells entries. */

/** Creates the attributes that prove to the drawings store that an entry is genuine. */
async function createEntryAttributes(email: string, merchandiseId: string, productTitle: string) {
  const hash = await generateEntryHash(merchandiseId, productTitle, email);
  const token = await getAppCheckToken();
  const attributes = [
    { key: ENTRY_HASH_KEY, value: hash },
    { key: ENTRY_EMAIL_KEY, value: email },
    { key: ENTRY_PRODUCT_TITLE_KEY, value: productTitle },
  ];
  return withAppCheckToken(attributes, token);
}

type Entry = [email: string, merchandiseId: string, productTitle: string, sellingPlanId?: string];

/** Creates the cart line of an entry. Returns undefined if the attributes can't be created. */
async function createEntryLine(...[email, merchandiseId, productTitle, sellingPlanId]: Entry) {
  const attributes = await createEntryAttributes(email, merchandiseId, productTitle).catch((error) => {
    logSentryError(error, 'create-drawing-cart');
  });
  return (
    attributes && {
      attributes,
      merchandiseId: decodeId(merchandiseId),
      quantity: 1,
      ...(sellingPlanId && { sellingPlanId: decodeId(sellingPlanId) }),
    }
  );
}

/** Returns the buyer, and the country and language of the cart and its checkout. */
async function createBuyerVariables([email]: Entry) {
  const context = await getRequestContext();
  return { buyerIdentity: { countryCode: context.country, email }, ...context };
}

/**
 * Creates a cart with one entry, which is paid for at its checkout URL. Returns undefined if the entry's attributes
 * can't be created.
 */
export async function createDrawingCart(...entry: Entry): Promise<CartCreateMutation | undefined> {
  const client = await openDrawingsClient();
  const line = await createEntryLine(...entry);
  if (!line) return undefined;
  const { buyerIdentity, ...context } = await createBuyerVariables(entry);
  return client.request(documents.cartCreateMutation, {
    input: { buyerIdentity, lines: [line] },
    ...context,
  });
}

/** Returns a cart that can still be paid for, or null if it was paid for or has expired. */
export async function findDrawingCart(id: string, region?: RegionCode): Promise<CartQuery['cart']> {
  const client = await openDrawingsClient(region);
  return (await client.request(documents.cartQuery, { id })).cart;
}

/** Replaces the entry in a cart's line with another one. */
export async function changeDrawingCart(
  cartId: string,
  lineId: string,
  ...entry: Entry
): Promise<CartCreateMutation | undefined> {
  const client = await openDrawingsClient();
  const line = await createEntryLine(...entry);
  if (!line) return undefined;
  const variables = { ...(await createBuyerVariables(entry)), cartId, lines: [{ id: lineId, ...line }] };
  return { cartCreate: (await client.request(documents.cartLinesUpdateMutation, variables)).cartLinesUpdate };
}

/** Loads the lowest price of each product, by product id, and the price of each size, by variant id. */
export async function fetchDrawingProductsPrices(ids: readonly string[]): Promise<Record<string, Money>> {
  const client = await openDrawingsClient();
  const context = await getRequestContext();
  const nodes = await fetchNodes(ids.map(decodeId), (batch) =>
    client.request(documents.productsByIdsQuery, { ids: batch, ...context }),
  );
  return Object.fromEntries(
    nodes.flatMap((node) =>
      node?.__typename === 'Product'
        ? [
            [node.id, node.priceRange.minVariantPrice],
            ...node.variants.nodes.map(({ id, price }) => [id, price]),
          ]
        : [],
    ),
  );
}

export async function fetchDrawingProductTags(id: string): Promise<string[]> {
  const client = await openDrawingsClient();
  const variables = { id: decodeId(id), ...(await getRequestContext()) };
  const { node } = await client.request(documents.productQuery, variables);
  return node?.__typename === 'Product' ? node.tags : [];
}
