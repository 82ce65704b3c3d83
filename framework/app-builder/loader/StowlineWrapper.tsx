import { type PropsWithChildren, useEffect, useEffectEvent } from 'react';
import { AnchorsContext } from '../components/anchors';
import { useCart } from '../integrations/cart/cartHooks';
import { StoreProvider } from '../store/hooks';
import { createPageStore } from './createPageStore';
import { findShopForPages } from './shopForPages';

/** Keeps the bag on a page in sync with the app's bag, which also changes elsewhere. */
function SyncBag() {
  const bag = useCart().getCartInstance();
  const refetch = useEffectEvent(() => {
    if (bag?.isVisible) bag.syncCart();
  });
  useEffect(() => findShopForPages()?.onBagChange(() => refetch()), []);
  return null;
}

let renderCount = 0;

/** Provides a page's store. Each render creates a new store and resets the page, so the parent must memoize it. */
export function StowlineWrapper({ children }: PropsWithChildren) {
  'use no memo';
  renderCount += 1;
  return (
    <StoreProvider key={renderCount} store={createPageStore(findShopForPages()?.createSources())}>
      <SyncBag />
      <AnchorsContext value={new Map()}>{children}</AnchorsContext>
    </StoreProvider>
  );
}
