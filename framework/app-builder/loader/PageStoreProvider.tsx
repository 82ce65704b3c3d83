import { type PropsWithChildren, startTransition, useEffect, useReducer, useState } from 'react';
import { AnchorsContext } from '../components/AnchorView';
import { createPageStore, PageStoreContext } from '../store/pageStore';
import { findShopForPages } from './shopForPages';

function PageStore({ children }: PropsWithChildren) {
  const [store] = useState(() => createPageStore(findShopForPages()?.createPageSources()));
  const [anchors] = useState(() => new Map());
  return (
    <PageStoreContext value={store}>
      <AnchorsContext value={anchors}>{children}</AnchorsContext>
    </PageStoreContext>
  );
}

/** Provides a page's commerce data. The page starts anew when the customer or the prices change. */
export function PageStoreProvider({ children }: PropsWithChildren) {
  const [startCount, restart] = useReducer((count: number) => count + 1, 0);
  useEffect(() => findShopForPages()?.onInvalidate(() => startTransition(restart)), []);
  return <PageStore key={startCount}>{children}</PageStore>;
}
