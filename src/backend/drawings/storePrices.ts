import { decodeId } from '@framework/storefront-api/ids';
import { fetchDrawingProductsPrices } from '@/commerce/storefront/drawingsStore';
import { pricingCountryQuery } from '@/commerce/storefront/pricingCountry';
import { getRequestContext } from '@/commerce/storefront/requestContext';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { logRequest } from '@/core/logging/logRequest';
import { withTimeout } from '@/core/utilities/timing';
import type { DrawingReduced, Money } from '@/records/loyalty/records.generated';

/** Timeout of the drawings store. Drawings also work without its data. */
const TIMEOUT_MS = 5 * ONE_SECOND_IN_MS;

const requestPrices = (productIds: readonly string[]) =>
  logRequest(
    'getDrawingProductsPrices',
    'DRAWING_GET_DRAWING_PRODUCT_PRICES',
    fetchDrawingProductsPrices(productIds),
    { productIds },
  );

/** Returns the drawings store's response, or undefined if it fails or takes too long. */
export const withStoreTimeout = <T>(response: Promise<T>) =>
  withTimeout(response, TIMEOUT_MS, 'The drawings store takes long.').catch(logError);

type DrawingWithProduct = { product: { id: string } | null };

/** Returns the currency that the region's shop, and so its drawings store, uses for the shopper. */
const readCurrency = async () => (await withStoreTimeout(pricingCountryQuery().fetch()))?.currency.isoCode;

/** The drawings store's last prices, by the country that they are for. */
const lastPrices = new Map<string, Readonly<Record<string, Money>>>();

/**
 * Loads prices from the drawings store, in the shopper's currency: those of sizes by variant id, and the lowest of a
 * product by product id. Without a response, returns the store's last price, or else the back-end's, if it is in that
 * currency.
 */
export async function fetchStorePrices(
  drawings: readonly (DrawingWithProduct | null | undefined)[],
): Promise<(id: string, backendPrice?: Money | null) => Money | null> {
  const ids = drawings.flatMap((drawing) => decodeId(drawing?.product?.id) ?? []);
  const { country } = await getRequestContext();
  const response = ids.length ? await withStoreTimeout(requestPrices(ids)) : undefined;
  const prices: Readonly<Record<string, Money>> = { ...lastPrices.get(country), ...response };
  lastPrices.set(country, prices);
  const currency = Object.values(prices)[0]?.currencyCode ?? (ids.length ? await readCurrency() : undefined);
  return (id, backendPrice) =>
    prices[decodeId(id)] ?? (backendPrice?.currencyCode === currency && backendPrice ? backendPrice : null);
}

/**
 * Returns a function that sets the store's price of a drawing in a list: that of the size which the customer has
 * entered for, or else the lowest, since the list doesn't contain the sizes. `enteredSize` is null if it isn't known.
 */
export async function createPriceMapper(drawings: readonly (DrawingReduced | null | undefined)[]) {
  const findPrice = await fetchStorePrices(drawings);
  return (drawing: DrawingReduced, enteredSize?: { id: string } | null): DrawingReduced => {
    const { product } = drawing;
    if (!product) return drawing;
    const nodes = product.variants?.nodes?.map((variant) => ({
      ...variant,
      price:
        enteredSize === undefined
          ? findPrice(product.id, variant.price)
          : enteredSize && findPrice(enteredSize.id),
    }));
    return { ...drawing, product: { ...product, variants: { nodes: nodes ?? [] } } };
  };
}
