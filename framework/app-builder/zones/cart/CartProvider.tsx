import type { AsyncState } from '@framework/app-builder/async/asyncState';
import { useCart } from '@framework/app-builder/integrations/cart/cartHooks';
import type { CommerceCart } from '@framework/commerce-integration/cart/CommerceCart';
import { type PropsWithChildren, useEffect, useEffectEvent } from 'react';
import { emptyArray } from '../shared/emptyArray';
import { useOnReconnect } from '../shared/useOnReconnect';
import { ZoneContent } from '../shared/ZoneContent';

// The tags by which expressions find the cart. The second one is always "success", since the value itself contains the
// state.
const TAGS = ['CartZone', 'success'];

type Cart = AsyncState<CommerceCart | undefined>;

/** Removes the cart's id and checkout URL, with which anybody could request the buyer's data from the shop. */
const hideBuyer = ({ payload, ...cart }: Cart) => ({
  ...cart,
  payload: payload && { ...payload, id: undefined, webviewCheckoutUrl: undefined },
});

/** Fetches the cart and provides it. Repeaters inside render its lines. */
export function CartProvider({ children, instanceId }: PropsWithChildren<{ instanceId?: string }>) {
  const instance = useCart().getCartInstance(instanceId);
  const exists = instance !== undefined;
  const fetchCart = useEffectEvent(() => instance?.fetchCart());
  useEffect(() => {
    if (exists) fetchCart();
  }, [exists]);

  const { payload, status = 'failure' } = instance?.cart ?? {};
  useOnReconnect(() => {
    // Unlike `fetchCart`, this keeps the reason of a refused change visible.
    if (status === 'failure') instance?.syncCart();
  });
  const items = payload?.items ?? emptyArray;
  const totalItemQuantity = items.reduce((total, { quantity }) => total + quantity, 0);
  return (
    <ZoneContent
      items={items}
      // A refused change leaves the bag unchanged, so its contents stay visible next to the reason.
      status={status === 'failure' && payload ? ['success', status] : status}
      tags={TAGS}
      value={{ instanceId: instance?.id, cart: instance && hideBuyer(instance.cart), totalItemQuantity }}
    >
      {children}
    </ZoneContent>
  );
}
