import type {
  CartAddition,
  CartImplementation,
} from '@framework/app-builder/integrations/cart/CartImplementation';
import { normalizeCart } from '@framework/commerce-integration';
import { decodeId, toGlobalId } from '@framework/storefront-api/ids';
import { getSingleSizeVariantId } from '@/commerce/products/lookUps';
import { isSizeOption } from '@/commerce/products/options';
import { withVariantPrice } from '@/commerce/products/priceRange';
import { variantProductsQuery } from '@/commerce/storefront/cart/withdrawnLines.documents';
import { request } from '@/commerce/storefront/shop';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { hedgeRequest } from '@/core/changes/hedgeRequest';
import { withPressTimeout } from '@/core/changes/pressTimeout';
import { getLocale } from '@/core/locale/getLocale';
import { SessionOverError } from '@/core/session/session';
import { addToCart, fetchCart, removeItemsFromCart, updateCartItemQty } from '@/customer/cart/cart';
import { explainBagFailure, getCartOrThrow } from '@/customer/cart/getCartOrThrow';
import { delayCheckoutUntil } from '@/customer/cart/pendingChanges';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import type { FullProduct } from '@/records/shop/CorlaProduct';
import { analytics } from '@/reports/analytics/analytics';
import { prepareCheckout } from '@/screens/bag/checkout/prepareCheckout';
import { getProductBadge } from '@/screens/product/badge/getProductBadge';
import { showsPrice } from '@/screens/product/PDP/showsPrice';
import type { RefetchMode } from '@/state/query/defineQuery';
import { getData } from '@/state/selectors/cart';
import { store } from '@/state/store';
import { fetchVisibleProduct, SIZE_ALIAS } from './pageProducts';

/**
 * Runs an action, and returns the changed bag in the format of published pages. Throws an error message for the
 * shopper, which the page displays as it is.
 */
async function runBagAction(action: () => Promise<CorlaCart>) {
  try {
    const { data } = await action();
    return data && normalizeCart(data);
  } catch (error) {
    // The customer has signed out, so there is no message.
    if (error instanceof SessionOverError) throw { errors: [] };
    throw { errors: [{ message: explainBagFailure(error) }] };
  }
}

/** Returns the product ID of a variant, for a page that only has the variant's ID. */
async function findProductId(variantId?: string): Promise<string | undefined> {
  if (!variantId) return undefined;
  const { nodes } = await hedgeRequest(() => request(variantProductsQuery, { ids: [variantId] }));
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

async function getBag(): Promise<CorlaCart> {
  const bag = getData(store.getState()) ?? (await fetchCart(store.dispatch));
  if (!bag) throw new ExplainedError(i18n.string(keys.errors.noAnswer));
  return bag;
}

/** The bag for published pages: the app's own bag, with the same checks and changes. */
export const bagForPages = {
  fetchCart: () => runBagAction(getBag),
  prepareCheckout: () => runBagAction(async () => (await prepareCheckout(store)) ?? getBag()),
  addCartItem: ({ variantId, ...rest }) => {
    const item = { ...rest, variantId: variantId && toGlobalId('ProductVariant', decodeId(variantId)) };
    const add = async () => {
      const pressedAt = performance.now();
      const product = await withPressTimeout(() => findPurchasableProduct(item));
      const selectedId = getSingleSizeVariantId({ variants: findMatchingVariants(product, item) });
      if (!selectedId) throw new ExplainedError(i18n.string(keys.pdp.selectASize));
      const bag = await getCartOrThrow(
        addToCart(store.dispatch, selectedId, product, item.quantity, { pressedAt }),
      );
      analytics.screen.logItemAddToBag(withVariantPrice(product, selectedId));
      return bag;
    };
    return runBagAction(() => delayCheckoutUntil(add()));
  },
  updateCartItem: ({ id, quantity }) =>
    runBagAction(() => getCartOrThrow(updateCartItemQty(store.dispatch, id, Math.max(quantity, 0)))),
  removeCartItem: ({ id }) => runBagAction(() => getCartOrThrow(removeItemsFromCart(store.dispatch, id))),
} satisfies Partial<CartImplementation>;
