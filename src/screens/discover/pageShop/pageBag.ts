import type {
  CartAddition,
  CartImplementation,
} from '@framework/app-builder/integrations/cart/CartImplementation';
import { normalizeCart } from '@framework/commerce-integration';
import { decodeId } from '@framework/storefront-api/ids';
import { getSingleSizeVariantId } from '@/commerce/products/lookUps';
import { isSize } from '@/commerce/products/options';
import { priceAs } from '@/commerce/products/priceRange';
import { variantProductsQuery } from '@/commerce/storefront/cart/withdrawnLines.documents';
import { request } from '@/commerce/storefront/shop';
import { Refusal } from '@/core/changes/Refusal';
import { getLocale } from '@/core/locale/access';
import { addToCart, fetchCart, removeItemsFromCart, updateCartItemQty } from '@/customer/cart/cart';
import { holdCheckout } from '@/customer/cart/changesUnderWay';
import { explainBagFailure, requireChange } from '@/customer/cart/requireChange';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import type { PageProduct } from '@/records/shop/CorlaProduct';
import { analytics } from '@/reports/analytics/analytics';
import { prepareCheckout } from '@/screens/bag/checkout/prepareCheckout';
import { getProductBadge } from '@/screens/product/badge/getProductBadge';
import { hasPrice } from '@/screens/product/PDP/hasPrice';
import { getData } from '@/state/selectors/cart';
import { store } from '@/state/store';
import { fetchProduct, SIZE } from './pageProducts';

/** Gives a page the changed bag, or a failure in words for the shopper, since the page shows them as they are. */
async function toPage(run: () => Promise<CorlaCart>) {
  try {
    const { data } = await run();
    return data && normalizeCart(data);
  } catch (error) {
    throw { errors: [{ message: explainBagFailure(error) }] };
  }
}

/** Finds the product of a variant, for a page that names the variant alone. */
async function findProductId(variantId?: string): Promise<string | undefined> {
  if (!variantId) return undefined;
  const { nodes } = await request(variantProductsQuery, { ids: [variantId] });
  const [variant] = nodes;
  return variant && 'product' in variant ? variant.product.id : undefined;
}

/** Reads a product, and refuses one that its own screen would not sell to this customer. */
async function findForSale(productId?: string): Promise<PageProduct> {
  const product = productId ? await fetchProduct({ id: productId }) : undefined;
  if (!product || !hasPrice(product)) throw new Refusal(i18n.string(keys.pdp.notAvailable2));
  const { canAddToCart, ctaText } = getProductBadge({ locale: await getLocale(), product });
  if (!canAddToCart) throw new Refusal(ctaText ?? i18n.string(keys.pdp.notAvailable2));
  return product;
}

/** Finds what is to be bought: the only variant of a product that has the options chosen by their names. */
function findVariantId({ variants }: PageProduct, choice: CartAddition['selectedOptions'] = {}) {
  const isNamed = (id: string, name: string) => id === name || (name === SIZE && isSize({ id }));
  const fitting = variants.filter(({ optionValues }) =>
    Object.entries(choice).every(([name, chosen]) =>
      Object.entries(optionValues).some(([id, { value }]) => isNamed(id, name) && value === chosen),
    ),
  );
  return getSingleSizeVariantId({ variants: fitting });
}

async function readBag(): Promise<CorlaCart> {
  const bag = getData(store.getState()) ?? (await fetchCart(store.dispatch));
  if (!bag) throw new Refusal(i18n.string(keys.errors.noAnswer));
  return bag;
}

/** The bag for published pages. It is the app's own bag, changed by the app's own steps. */
export const pageBag = {
  fetchCart: () => toPage(readBag),
  prepareCheckout: () => toPage(async () => (await prepareCheckout(store)) ?? readBag()),
  addCartItem: ({ productId, quantity, selectedOptions, variantId }) => {
    const add = async () => {
      const size = decodeId(variantId);
      const product = await findForSale(productId || (await findProductId(size)));
      const isOfProduct = product.variants.some(({ id }) => id === size);
      const chosen = isOfProduct ? size : findVariantId(product, selectedOptions);
      if (!chosen) throw new Refusal(i18n.string(keys.pdp.selectASize));
      const bag = await requireChange(addToCart(store.dispatch, chosen, product, quantity));
      analytics.screen.logItemAddToBag(priceAs(product, chosen));
      return bag;
    };
    return toPage(() => holdCheckout(add()));
  },
  updateCartItem: ({ id, quantity }) =>
    toPage(() => requireChange(updateCartItemQty(store.dispatch, id, Math.max(quantity, 0)))),
  removeCartItem: ({ id }) => toPage(() => requireChange(removeItemsFromCart(store.dispatch, id))),
} satisfies Partial<CartImplementation>;
