import type {
  CartAddition,
  CartImplementation,
} from '@framework/app-builder/integrations/createCartInstance';
import { decodeId, toGlobalId } from '@framework/storefront-api/ids';
import { getSingleSizeVariantId } from '@/commerce/products/lookUps';
import { isSizeOption } from '@/commerce/products/options';
import { showsPrice, withVariantPrice } from '@/commerce/products/priceRange';
import { variantProductsQuery } from '@/commerce/storefront/cart/withdrawnLines.documents';
import { requestShop } from '@/commerce/storefront/storeClients';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { hedgeRequest } from '@/core/changes/hedgeRequest';
import { withPressTimeout } from '@/core/changes/queueChange';
import { getLocale } from '@/core/locale/getLocale';
import { SessionOverError } from '@/core/session/session';
import { addToCart, removeItemsFromCart, updateCartItemQty } from '@/customer/cart/cart';
import { explainBagFailure, getCartOrThrow } from '@/customer/cart/getCartOrThrow';
import { delayCheckoutUntil } from '@/customer/cart/pendingChanges';
import { i18n, keys } from '@/i18n/i18n';
import type { FullProduct } from '@/records/shop/CorlaProduct';
import { analytics } from '@/reports/analytics/analytics';
import { prepareCheckout } from '@/screens/bag/checkout/prepareCheckout';
import { getProductBadge } from '@/screens/product/badge/getProductBadge';
import type { RefetchMode } from '@/state/query/defineQuery';
import { toPageCart } from './pageCart';
import { fetchVisibleProduct, SIZE_ALIAS } from './pageProducts';

/** Waits for an action on the bag. Throws an error message for the shopper, which the page displays as it is. */
async function explainFailure<T>(action: Promise<T>): Promise<T> {
  try {
    return await action;
  } catch (error) {
    // After a sign-out, there is no message.
    throw error instanceof SessionOverError ? '' : explainBagFailure(error);
  }
}

/** Returns the product ID of a variant, for a page that only has the variant's ID. */
async function findProductId(variantId?: string): Promise<string | undefined> {
  if (!variantId) return undefined;
  const { nodes } = await hedgeRequest(() => requestShop(variantProductsQuery, { ids: [variantId] }));
  const [variant] = nodes;
  return variant && 'product' in variant ? variant.product.id : undefined;
}

/**
 * Returns the variants that match an addition: the one with its ID, or those with its selected options, by their names.
 */
function findMatchingVariants({ variants }: FullProduct, { selectedOptions = {}, variantId }: CartAddition) {
  if (variantId) return variants.filter(({ id }) => id === variantId);
  const isNamed = (id: string, name: string) => id === name || (name === SIZE_ALIAS && isSizeOption({ id }));
  return variants.filter(({ optionValues }) =>
    Object.entries(selectedOptions).every(([name, selected]) =>
      Object.entries(optionValues).some(([id, { value }]) => isNamed(id, name) && value === selected),
    ),
  );
}

/**
 * Returns a product with a variant that matches an addition. Throws if the product's own screen would not sell it to
 * this customer.
 */
async function fetchPurchasableProduct(item: CartAddition, productId: string, refetch: RefetchMode) {
  const product = await fetchVisibleProduct(productId, refetch);
  if (!showsPrice(product)) throw new ExplainedError(i18n.string(keys.pdp.notAvailable2));
  const { canAddToCart, ctaText } = getProductBadge({ locale: await getLocale(), product });
  if (!canAddToCart) throw new ExplainedError(ctaText ?? i18n.string(keys.pdp.notAvailable2));
  if (!findMatchingVariants(product, item).length)
    throw new ExplainedError(i18n.string(keys.pdp.selectASize));
  return product;
}

/** Returns the product to add. The cached record may be old, so nothing is refused before it is refetched. */
async function findPurchasableProduct(item: CartAddition): Promise<FullProduct> {
  const productId = item.productId || (await findProductId(item.variantId));
  if (!productId) throw new ExplainedError(i18n.string(keys.pdp.notAvailable2));
  return fetchPurchasableProduct(item, productId, 'never').catch(() =>
    fetchPurchasableProduct(item, productId, 'force'),
  );
}

/** Changes the app's own bag for published pages, with the same checks as the app's screens. */
export const bagForPages = {
  async prepareCheckout() {
    const bag = await explainFailure(prepareCheckout());
    return bag && toPageCart(bag);
  },
  addCartItem: ({ variantId, ...rest }) => {
    const item = { ...rest, variantId: variantId && toGlobalId('ProductVariant', decodeId(variantId)) };
    const add = async () => {
      const pressedAt = performance.now();
      const product = await delayCheckoutUntil(withPressTimeout(() => findPurchasableProduct(item)));
      const selectedId = getSingleSizeVariantId({ variants: findMatchingVariants(product, item) });
      if (!selectedId) throw new ExplainedError(i18n.string(keys.pdp.selectASize));
      await getCartOrThrow(addToCart(selectedId, product, item.quantity, { pressedAt }));
      analytics.screen.logItemAddToBag(withVariantPrice(product, selectedId));
    };
    return explainFailure(add());
  },
  updateCartItem: ({ id, quantity }) =>
    explainFailure(getCartOrThrow(updateCartItemQty(id, Math.max(quantity, 0)))),
  removeCartItem: ({ id }) => explainFailure(getCartOrThrow(removeItemsFromCart(id))),
} satisfies Partial<CartImplementation>;
