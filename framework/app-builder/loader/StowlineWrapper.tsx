import type { PropsWithChildren } from 'react';
import type { Implementation } from '../integrations/kit/domainActions';
import { StoreProvider } from '../store/hooks';
import { createPageStore } from './createPageStore';
import { FollowBag } from './FollowBag';

let count = 0;

/** Gives a page a store of its own. Each time that this is drawn, the page begins anew with all that is in it. */
export function StowlineWrapper({ children, shop }: PropsWithChildren<{ shop?: Implementation }>) {
  'use no memo';
  count += 1;
  return (
    <StoreProvider key={count} store={createPageStore(shop)}>
      {shop && <FollowBag />}
      {children}
    </StoreProvider>
  );
}
