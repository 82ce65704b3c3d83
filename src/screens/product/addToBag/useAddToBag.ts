import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { priceAs } from '@/commerce/products/priceRange';
import { type RefusalReason, ShopifyError } from '@/commerce/storefront/cart/ShopifyError';
import { useMinimumDelay } from '@/components/ui/useMinimumDelay/useMinimumDelay';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { duringSession } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { addToCart } from '@/customer/cart/cart';
import { holdCheckout } from '@/customer/cart/pendingChanges';
import { explainBagFailure } from '@/customer/cart/requireChange';
import { useAction } from '@/navigation/page/useAction';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { analytics } from '@/reports/analytics/analytics';
import { useProductCartQty } from '@/screens/product/PDP/useProductCartQty';

/** After a failure without a reason to tell, the next press waits for so long before it is sent: the shop may be busy. */
const RETRY_PAUSE_MS = 5 * ONE_SECOND_IN_MS;

/** The least time between two such presses. The first one also waits until the button has been there for so long. */
const RETRY_INTERVAL_MS = 10 * ONE_SECOND_IN_MS;

/** For so long, "no more" is told again without asking the shop. */
const NO_MORE_HOLDS_MS = 10 * ONE_SECOND_IN_MS;

type Failure = {
  productId: string;
  variantId: string;
  /** Set if the shopper can have no more of the product than the bag holds: it is limited, or too few are left. */
  noMore?: { reason: RefusalReason; text: string; toldAt: number; countInBag: number };
};

type Options = {
  product: CorlaProduct;
  variantId?: string;
  /** Called with the variant that was added, if the shopper is still there. */
  onAdded?: (variantId: string) => unknown;
};

/**
 * Puts a piece of a variant into the bag. A failure is told in a toast, or by the button (`failure`):
 *
 *   failure                            told by            the next press
 *   "There is no answer"               toast              is sent
 *   the product is gone                toast              is sent
 *   another rule of the shop           toast              is sent
 *   no more, in the shop's own words   toast and button   tells it again in a toast, for ten seconds
 *   no more                            button             explains it in a toast, for ten seconds
 *   any other: it was not made         button             is sent after a pause
 */
export function useAddToBag({ product, variantId = '', onAdded }: Options) {
  const dispatch = useDispatch();
  const { isFocused } = useNavigation();
  const { minimumDelay } = useMinimumDelay(RETRY_INTERVAL_MS);
  const { productCartQuantity: countInBag } = useProductCartQty(product);
  const [lastFailure, setFailure] = useState<Failure>();
  // A failure counts for its own colour only, and a lack of stock for its own size only.
  const isOfThis =
    lastFailure?.noMore?.reason === 'fewerLeft'
      ? lastFailure.variantId === variantId
      : lastFailure?.productId === product.id;
  const failure = isOfThis ? lastFailure : undefined;

  const pauseBeforeRetry = () => delay(RETRY_PAUSE_MS).then(minimumDelay);
  const add = async (): Promise<void> => {
    setFailure(undefined);
    if (failure && !failure.noMore) await duringSession(pauseBeforeRetry());
    const { data, error, reason } = await duringSession(addToCart(dispatch, variantId, product));
    if (data) {
      analytics.screen.logItemAddToBag(priceAs(product, variantId));
      // The sheet around the button may be closed by now: the screen below it still confirms the addition.
      if (isFocused()) onAdded?.(variantId);
      return;
    }
    const text = explainBagFailure(error);
    const isGone = reason === 'soldOut' || reason === 'withdrawn';
    const hasOwnWords = error instanceof ShopifyError && error.ownWords !== undefined;
    const noMore = reason && !isGone ? { reason, text, toldAt: performance.now(), countInBag } : undefined;
    const isToldInToast = isGone || hasOwnWords || error instanceof ExplainedError;
    const isToldByButton = noMore !== undefined || !isToldInToast;
    if (isToldByButton) setFailure({ productId: product.id, variantId, noMore });
    if (isToldInToast) throw new ExplainedError(text);
  };
  const press = async (): Promise<void> => {
    const { noMore } = failure ?? {};
    const isJustTold =
      noMore?.countInBag === countInBag && performance.now() - noMore.toldAt < NO_MORE_HOLDS_MS;
    // No checkout waits for an addition that would be refused again.
    if (isJustTold) throw new ExplainedError(noMore.text);
    // The addition itself makes checkouts wait, too, but not yet during the pause before it.
    await holdCheckout(add());
  };
  return { ...useAction('add-to-cart', press), failure };
}
