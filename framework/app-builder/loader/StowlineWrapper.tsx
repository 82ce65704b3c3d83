import type { PropsWithChildren } from 'react';
import { StoreProvider } from '../store/hooks';
import { initializeStowline } from '../store/initializeStowline';

let count = 0;

/** Gives a page a store of its own. Each time that this is drawn, the page begins anew with all that is in it. */
export function StowlineWrapper({ children }: PropsWithChildren) {
  'use no memo';
  count += 1;
  return (
    <StoreProvider key={count} store={initializeStowline({ initialState: {} })}>
      {children}
    </StoreProvider>
  );
}
