import type { AsyncState } from '@framework/app-builder/async/asyncState';
import type { Cart } from '@framework/app-builder/integrations/cart/CartImplementation';
import { useCartState } from '@framework/app-builder/integrations/cart/useCartState';
import { useInstance } from '@framework/app-builder/store/hooks';
import type { PropsWithChildren } from 'react';
import { emptyArray } from '../shared/emptyArray';
import { ZoneContent } from '../shared/ZoneContent';

// The tags by which expressions find the cart. The second one is always "success", since the value itself contains the
// state.
const TAGS = ['CartZone', 'success'];

/** Removes the cart's id and checkout URL, with which anybody could request the buyer's data from the shop. */
const hideBuyer = ({ payload, ...cart }: AsyncState<Cart>) => ({
  ...cart,
  payload: payload && { ...payload, id: undefined, webviewCheckoutUrl: undefined },
});

/** Provides the cart. Repeaters inside render its lines. */
export function CartProvider({ children, instanceId }: PropsWithChildren<{ instanceId?: string }>) {
  const instance = useInstance('cart', instanceId);
  const cart = useCartState(instance);
  const { payload, status } = cart;
  const isLoaded = instance?.cart.state.status === 'success';
  const items = payload?.items ?? emptyArray;
  const totalItemQuantity = items.reduce((total, { quantity }) => total + quantity, 0);
  return (
    <ZoneContent
      items={items}
      // A refused change leaves the bag unchanged, so its contents stay visible next to the reason.
      status={status === 'failure' && isLoaded ? ['success', status] : status}
      tags={TAGS}
      value={{ instanceId: instance?.id, cart: instance && hideBuyer(cart), totalItemQuantity }}
    >
      {children}
    </ZoneContent>
  );
}
