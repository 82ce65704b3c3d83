import type { PropsWithChildren } from 'react';
import { AnchorsContext } from '../components/anchors';
import { StoreProvider } from '../store/hooks';
import { createPageStore } from './createPageStore';
import { FollowBag } from './FollowBag';
import { findPageShop } from './pageShop';

let count = 0;

/** Gives a page a store of its own. Each time that this is drawn, the page begins anew with all that is in it. */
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
