import type { PropsWithChildren } from 'react';
import { AnchorsContext } from '../components/anchors';
import { StoreProvider } from '../store/hooks';
import { createPageStore } from './createPageStore';
import { FollowBag } from './FollowBag';
import { findPageShop } from './pageShop';

let count = 0;

/** Gives a page a store of its own. Each time this component is drawn, the page begins again with a new store. */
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
