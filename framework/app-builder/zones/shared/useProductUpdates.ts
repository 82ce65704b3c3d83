import { type ApplyUpdates, findPageShop } from '@framework/app-builder/loader/pageShop';
import { createActionCreator } from '@framework/app-builder/store/actions';
import type { PageStore } from '@framework/app-builder/store/hooks';
import { useEffect } from 'react';

/** Writes news of the shop into all records of a store. */
export const productUpdatesActionCreator = createActionCreator({
  actionKey: 'shop:news',
  callback: (renew: ApplyUpdates) => renew,
});

/** Lets the store of a zone hear the news of the shop. The store of the page does so by itself. */
export const useProductUpdates = ({ dispatch }: Pick<PageStore, 'dispatch'>): void =>
  useEffect(
    () => findPageShop()?.onProductUpdates((renew) => dispatch(productUpdatesActionCreator.create(renew))),
    [dispatch],
  );
