import { SelectiveContextProvider } from '@framework/app-builder/dql/binding/context';
import { getChildrenWithLoadingState } from '@framework/app-builder/dql/binding/slots';
import { useCart } from '@framework/app-builder/integrations/cart/cartHooks';
import { type PropsWithChildren, useEffect, useEffectEvent } from 'react';
import { emptyArray } from '../shared/emptyArray';
import { IterableProvider } from '../shared/iterableContext';

// The state is in the record: the second tag is the same whatever that is.
const TAGS = ['CartZone', 'success'];

export function CartProvider({ children, instanceId }: PropsWithChildren<{ instanceId?: string }>) {
  const instance = useCart().getCartInstance(instanceId);
  const isThere = instance !== undefined;
  const fetchCart = useEffectEvent(() => instance?.fetchCart());
  useEffect(() => {
    if (isThere) fetchCart();
  }, [isThere]);

  const items = instance?.cart.payload?.items ?? emptyArray;
  const totalItemQuantity = items.reduce((total, { quantity }) => total + quantity, 0);
  return (
    <IterableProvider value={items}>
      <SelectiveContextProvider
        tags={TAGS}
        value={{ instanceId: instance?.id, cart: instance?.cart, totalItemQuantity }}
      >
        {getChildrenWithLoadingState(children, instance?.cart.status ?? 'failure')}
      </SelectiveContextProvider>
    </IterableProvider>
  );
}
