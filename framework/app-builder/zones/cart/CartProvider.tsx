import type { AsyncState } from '@framework/app-builder/async/asyncState';
import { useCart } from '@framework/app-builder/integrations/cart/cartHooks';
import type { CommerceCart } from '@framework/commerce-integration/cart/CommerceCart';
import { type PropsWithChildren, useEffect, useEffectEvent } from 'react';
import { emptyArray } from '../shared/emptyArray';
import { useCatchUp } from '../shared/useCatchUp';
import { ZoneContent } from '../shared/ZoneContent';

// The tags by which expressions find the cart. The second one is always "success", since the value itself tells the
// state.
const TAGS = ['CartZone', 'success'];

type Cart = AsyncState<CommerceCart | undefined>;

/** Removes the cart's id and the URL of its checkout. With these, anybody could ask the shop who the buyer is. */
const hideBuyer = ({ payload, ...cart }: Cart) => ({
  ...cart,
  payload: payload && { ...payload, id: undefined, webviewCheckoutUrl: undefined },
});

/** Fetches the cart, and lets the parts inside read it and repeat its lines. */
export function CartProvider({ children, instanceId }: PropsWithChildren<{ instanceId?: string }>) {
  const instance = useCart().getCartInstance(instanceId);
  const isThere = instance !== undefined;
  const fetchCart = useEffectEvent(() => instance?.fetchCart());
  useEffect(() => {
    if (isThere) fetchCart();
  }, [isThere]);

  const { payload, status = 'failure' } = instance?.cart ?? {};
  useCatchUp(() => {
    // This leaves the reason of a refused change on show.
    if (status === 'failure') instance?.followCart();
  });
  const items = payload?.items ?? emptyArray;
  const totalItemQuantity = items.reduce((total, { quantity }) => total + quantity, 0);
  return (
    <ZoneContent
      items={items}
      // A refused change leaves the bag as it is, so the contents of the bag stay visible beside the reason.
      status={status === 'failure' && payload ? ['success', status] : status}
      tags={TAGS}
      value={{ instanceId: instance?.id, cart: instance && hideBuyer(instance.cart), totalItemQuantity }}
    >
      {children}
    </ZoneContent>
  );
}
