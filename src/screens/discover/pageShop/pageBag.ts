import type {
  CartAddition,
  CartImplementation,
} from '@framework/app-builder/integrations/cart/CartImplementation';
import { normalizeCart } from '@framework/commerce-integration';
import { decodeId, toGlobalId } from '@framework/storefront-api/ids';
import { getSingleSizeVariantId } from '@/commerce/products/lookUps';
import { isSize } from '@/commerce/products/options';
import { priceAs } from '@/commerce/products/priceRange';
import { variantProductsQuery } from '@/commerce/storefront/cart/withdrawnLines.documents';
import { request } from '@/commerce/storefront/shop';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { hedgeRequest } from '@/core/changes/hedgeRequest';
import { withPressTimeout } from '@/core/changes/pressTimeout';
import { getLocale } from '@/core/locale/access';
import { SessionOver } from '@/core/session/session';
import { addToCart, fetchCart, removeItemsFromCart, updateCartItemQty } from '@/customer/cart/cart';
import { holdCheckout } from '@/customer/cart/pendingChanges';
import { explainBagFailure, requireChange } from '@/customer/cart/requireChange';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import type { PageProduct } from '@/records/shop/CorlaProduct';
import { analytics } from '@/reports/analytics/analytics';
import { prepareCheckout } from '@/screens/bag/checkout/prepareCheckout';
import { getProductBadge } from '@/screens/product/badge/getProductBadge';
import { hasPrice } from '@/screens/product/PDP/hasPrice';
import type { RefetchMode } from '@/state/query/defineQuery';
import { getData } from '@/state/selectors/cart';
import { store } from '@/state/store';
import { readShown, SIZE } from './pageProducts';

/** Gives a page the changed bag, or a failure in words for the shopper, since the page shows them as they are. */
async function toPage(run: () => Promise<CorlaCart>) {
  try {
    const { data } = await run();
    return data && normalizeCart(data);
  } catch (error) {
    // The customer has left, and nobody is to be told.
    if (error instanceof SessionOver) throw { errors: [] };
    throw { errors: [{ message: explainBagFailure(error) }] };
  }
}

/** Finds the product of a variant, for a page that names the variant alone. */
async function findProductId(variantId?: string): Promise<string | undefined> {
  if (!variantId) return undefined;
  const { nodes } = await hedgeRequest(() => request(variantProductsQuery, { ids: [variantId] }));
  const [variant] = nodes;
  return variant && 'product' in variant ? variant.product.id : undefined;
}

/** The variants that fit what is asked for: the named one, or those with the options selected by their names. */
function findFitting({ variants }: PageProduct, { selectedOptions = {}, variantId }: CartAddition) {
  if (variantId) return variants.filter(({ id }) => id === variantId);
  const isNamed = (id: string, name: string) => id === name || (name === SIZE && isSize({ id }));
  return variants.filter(({ optionValues }) =>
    Object.entries(selectedOptions).every(([name, selected]) =>
      Object.entries(optionValues).some(([id, { value }]) => isNamed(id, name) && value === selected),
    ),
  );
}

/**
 * Returns a product that has what is asked for, and refuses one that its own screen would not sell to this customer.
 */
async function readForSale(item: CartAddition, productId: string, refetch: RefetchMode) {
  const product = await readShown(productId, refetch);
  if (!hasPrice(product)) throw new ExplainedError(i18n.string(keys.pdp.notAvailable2));
  const { canAddToCart, ctaText } = getProductBadge({ locale: await getLocale(), product });
  if (!canAddToCart) throw new ExplainedError(ctaText ?? i18n.string(keys.pdp.notAvailable2));
  if (!findFitting(product, item).length) throw new ExplainedError(i18n.string(keys.pdp.selectASize));
  return product;
}

/** Finds the product that is to be bought. What is known of it may be old, so nothing is refused before it is refetched. */
async function findForSale(item: CartAddition): Promise<PageProduct> {
  const productId = item.productId || (await findProductId(item.variantId));
  if (!productId) throw new ExplainedError(i18n.string(keys.pdp.notAvailable2));
  return readForSale(item, productId, 'never').catch(() => readForSale(item, productId, 'force'));
}

async function readBag(): Promise<CorlaCart> {
  const bag = getData(store.getState()) ?? (await fetchCart(store.dispatch));
  if (!bag) throw new ExplainedError(i18n.string(keys.errors.noAnswer));
  return bag;
}

/** The bag for published pages. It is the app's own bag, changed by the app's own steps. */
export const pageBag = {
  fetchCart: () => toPage(readBag),
  prepareCheckout: () => toPage(async () => (await prepareCheckout(store)) ?? readBag()),
  addCartItem: ({ variantId, ...more }) => {
    const item = { ...more, variantId: variantId && toGlobalId('ProductVariant', decodeId(variantId)) };
    const add = async () => {
      const pressedAt = performance.now();
      const product = await withPressTimeout(() => findForSale(item));
      const selected = getSingleSizeVariantId({ variants: findFitting(product, item) });
      if (!selected) throw new ExplainedError(i18n.string(keys.pdp.selectASize));
      const bag = await requireChange(
        addToCart(store.dispatch, selected, product, item.quantity, { pressedAt }),
      );
      analytics.screen.logItemAddToBag(priceAs(product, selected));
      return bag;
    };
    return toPage(() => holdCheckout(add()));
  },
  updateCartItem: ({ id, quantity }) =>
    toPage(() => requireChange(updateCartItemQty(store.dispatch, id, Math.max(quantity, 0)))),
  removeCartItem: ({ id }) => toPage(() => requireChange(removeItemsFromCart(store.dispatch, id))),
} satisfies Partial<CartImplementation>;
