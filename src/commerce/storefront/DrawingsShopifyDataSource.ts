import { ShopifyDataSource } from '@framework/commerce-datasource';
import { fetchNodes } from '@framework/storefront-api/fetchNodes';
import { decodeId } from '@framework/storefront-api/ids';
import type { Money } from '@framework/storefront-api/schema.generated';
import { withAppCheckToken } from '@/commerce/appCheckAttribute';
import { getAppCheckToken } from '@/commerce/appCheckToken';
import { generateEntryHash } from '@/commerce/products/entryHash';
import { ENTRY_EMAIL_KEY, ENTRY_HASH_KEY, ENTRY_PRODUCT_TITLE_KEY } from '@/core/constants';
import { logSentryError } from '@/core/logging/crashReports';
import {
  cartCreateMutation,
  cartLinesUpdateMutation,
  cartQuery,
  productQuery,
  productsByIdsQuery,
} from './drawings.documents';
import type { CartCreateMutation, CartQuery } from './drawings.generated';
import { getRequestContext } from './requestContext';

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

/** Sends requests to a region's drawings store, which only sells entries. */
export class DrawingsShopifyDataSource extends ShopifyDataSource {
  /**
   * Creates a cart with one entry, which is paid for at its checkout URL. Returns undefined if the entry's attributes
   * can't be created.
   */
  async createDrawingCart(...entry: Entry): Promise<CartCreateMutation | undefined> {
    const line = await createEntryLine(...entry);
    if (!line) return undefined;
    const { buyerIdentity, ...context } = await createBuyerVariables(entry);
    const input = { buyerIdentity, lines: [line] };
    return this.client.request(cartCreateMutation, { input, ...context });
  }

  /** Returns a cart that can still be paid for, or null if it was paid for or has expired. */
  async findDrawingCart(id: string): Promise<CartQuery['cart']> {
    return (await this.client.request(cartQuery, { id })).cart;
  }

  /** Replaces the entry in a cart's line with another one. */
  async changeDrawingCart(
    cartId: string,
    lineId: string,
    ...entry: Entry
  ): Promise<CartCreateMutation | undefined> {
    const line = await createEntryLine(...entry);
    if (!line) return undefined;
    const variables = { ...(await createBuyerVariables(entry)), cartId, lines: [{ id: lineId, ...line }] };
    const response = await this.client.request(cartLinesUpdateMutation, variables);
    return { cartCreate: response.cartLinesUpdate };
  }

  /** Loads the lowest price of each product, by product id, and the price of each size, by variant id. */
  async fetchDrawingProductsPrices(ids: readonly string[]): Promise<Record<string, Money>> {
    const context = await getRequestContext();
    const nodes = await fetchNodes(ids.map(decodeId), (batch) =>
      this.client.request(productsByIdsQuery, { ids: batch, ...context }),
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

  async fetchDrawingProductTags(id: string): Promise<string[]> {
    const variables = { id: decodeId(id), ...(await getRequestContext()) };
    const { node } = await this.client.request(productQuery, variables);
    return node?.__typename === 'Product' ? node.tags : [];
  }
}
