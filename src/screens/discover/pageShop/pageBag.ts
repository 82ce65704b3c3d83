import type { CartImplementation } from '@framework/app-builder/integrations/cart/CartImplementation';
import { normalizeCart } from '@framework/commerce-integration';
import { getSingleSizeVariantId } from '@/commerce/products/lookUps';
import { Refusal } from '@/core/changes/Refusal';
import { addToCart, fetchCart, removeItemsFromCart, updateCartItemQty } from '@/customer/cart/cart';
import { explainFailure, requireChange } from '@/customer/cart/requireChange';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import { analytics } from '@/reports/analytics/analytics';
import { getData } from '@/state/selectors/cart';
import { store } from '@/state/store';
import { fetchProduct } from './pageProducts';

const toPage = (bag?: CorlaCart) => bag?.data && normalizeCart(bag.data);

/** A page shows a failure as it is told: here that is the words for the shopper. */
async function change(run: () => Promise<CorlaCart>) {
  try {
    return toPage(await run());
  } catch (error) {
    throw { errors: [{ message: explainFailure(error) }] };
  }
}

/** The app's own bag, and its own steps: nothing of it is kept for pages. */
export const pageBag = {
  fetchCart: async () => toPage(getData(store.getState()) ?? (await fetchCart(store.dispatch))),
  addCartItem: ({ productId, quantity, variantId }) =>
    change(async () => {
      if (!productId) throw new Refusal(i18n.string(keys.pdp.notAvailable2));
      const product = await fetchProduct({ id: productId });
      // A page may name any: only one of a product that this customer is shown is sold to them.
      const isTheirs = product.variants.some(({ id }) => id === variantId);
      const chosen = isTheirs ? variantId : getSingleSizeVariantId(product);
      if (!chosen) throw new Refusal(i18n.string(keys.pdp.selectASize));
      const bag = await requireChange(addToCart(store.dispatch, chosen, product, quantity));
      analytics.screen.logItemAddToBag(product);
      return bag;
    }),
  updateCartItem: ({ id, quantity }) =>
    change(() => requireChange(updateCartItemQty(store.dispatch, id, Math.max(quantity, 0)))),
  removeCartItem: ({ id }) => change(() => requireChange(removeItemsFromCart(store.dispatch, id))),
} satisfies Partial<CartImplementation>;
