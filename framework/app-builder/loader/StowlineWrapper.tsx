import { type PropsWithChildren, useEffect, useEffectEvent } from 'react';
import { AnchorsContext } from '../components/anchors';
import { useCart } from '../integrations/cart/cartHooks';
import { StoreProvider } from '../store/hooks';
import { createPageStore } from './createPageStore';
import { findPageShop } from './pageShop';

/** Keeps the bag on a page in sync with the app's bag, which also changes elsewhere. */
function SyncBag() {
  const bag = useCart().getCartInstance();
  const refetch = useEffectEvent(() => {
    if (bag?.isVisible) bag.syncCart();
  });
  useEffect(() => findPageShop()?.onBagChange(() => refetch()), []);
  return null;
}

let count = 0;

/** Provides a page's store. Each time this component mounts, the page starts with a new store. */
export function StowlineWrapper({ children }: PropsWithChildren) {
  'use no memo';
  count += 1;
  return (
    <StoreProvider key={count} store={createPageStore(findPageShop()?.open())}>
      <SyncBag />
      <AnchorsContext value={new Map()}>{children}</AnchorsContext>
    </StoreProvider>
  );
}
