import { type PropsWithChildren, useEffect, useEffectEvent } from 'react';
import { AnchorsContext } from '../components/anchors';
import { useCart } from '../integrations/cart/cartHooks';
import { StoreProvider } from '../store/hooks';
import { createPageStore } from './createPageStore';
import { findPageShop } from './pageShop';

/** Keeps the bag on a page the same as the app's own bag, which also changes elsewhere. */
function FollowBag() {
  const bag = useCart().getCartInstance();
  const read = useEffectEvent(() => {
    if (bag?.isOnShow) bag.followCart();
  });
  useEffect(() => findPageShop()?.onBagChange(() => read()), []);
  return null;
}

let count = 0;

/** Gives a page a store of its own. Each time this component is rendered, the page begins again with a new store. */
export function StowlineWrapper({ children }: PropsWithChildren) {
  'use no memo';
  count += 1;
  return (
    <StoreProvider key={count} store={createPageStore(findPageShop()?.open())}>
      <FollowBag />
      <AnchorsContext value={new Map()}>{children}</AnchorsContext>
    </StoreProvider>
  );
}
