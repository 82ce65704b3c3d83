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

/** The delay before a retry after an unexplained failure, since the shop may be overloaded. */
const RETRY_PAUSE_MS = 5 * ONE_SECOND_IN_MS;

/** The minimum interval between such retries. The first one counts from when the button mounted. */
const RETRY_INTERVAL_MS = 10 * ONE_SECOND_IN_MS;

type Failure = {
  productId: string;
  variantId: string;
  /** Set if the shopper can't have more of the product than is in the bag: it is limited, or too few are left. */
  noMore?: RefusalReason;
};

type Options = {
  product: CorlaProduct;
  variantId?: string;
  /** Called with the added variant, if the screen is still focused. */
  onAdded?: (variantId: string) => unknown;
};

/**
 * Adds one item of a variant to the bag. A failure is shown in a toast, or by the button (`failure`):
 *
 *   failure                      shown in           the next press
 *   "There is no answer"         toast              is sent
 *   the product is gone          toast              is sent
 *   no more                      toast and button   is sent
 *   another rule of the shop     toast              is sent
 *   any other: it was not made   button             is sent after a delay
 */
export function useAddToBag({ product, variantId = '', onAdded }: Options) {
  const dispatch = useDispatch();
  const { isFocused } = useNavigation();
  const { minimumDelay } = useMinimumDelay(RETRY_INTERVAL_MS);
  const [lastFailure, setFailure] = useState<Failure>();
  // A failure applies to its color only, and a lack of stock to its size only.
  const isOfThis =
    lastFailure?.noMore === 'fewerLeft'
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
      // If the sheet around the button has closed by now, the screen below it still confirms the addition.
      if (isFocused()) onAdded?.(variantId);
      return;
    }
    const noMore = reason === 'soldOut' || reason === 'withdrawn' ? undefined : reason;
    const hasShopMessage = error instanceof ShopifyError && error.ownWords !== undefined;
    const isShownInToast = reason !== undefined || hasShopMessage || error instanceof ExplainedError;
    if (noMore || !isShownInToast) setFailure({ productId: product.id, variantId, noMore });
    if (isShownInToast) throw new ExplainedError(explainBagFailure(error));
  };
  // `addToCart` itself blocks the checkout too, but not during the delay before it.
  const press = () => holdCheckout(add());
  return { ...useAction('add-to-cart', press), failure };
}
