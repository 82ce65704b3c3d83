import type { PropsWithChildren } from 'react';
import { AnchorsContext } from '../components/anchors';
import { StoreProvider } from '../store/hooks';
import { createPageStore } from './createPageStore';
import { findShopForPages } from './shopForPages';

let renderCount = 0;

/** Provides a page's store. Each render creates a new store and resets the page, so the parent must memoize it. */
export function PageStoreProvider({ children }: PropsWithChildren) {
  'use no memo';
  renderCount += 1;
  return (
    <StoreProvider key={renderCount} store={createPageStore(findShopForPages()?.createPageSources())}>
      <AnchorsContext value={new Map()}>{children}</AnchorsContext>
    </StoreProvider>
  );
}
