import { type ApplyUpdates, findPageShop } from '@framework/app-builder/loader/pageShop';
import { createActionCreator } from '@framework/app-builder/store/actions';
import type { PageStore } from '@framework/app-builder/store/hooks';
import { useEffect } from 'react';

/** Applies product updates of the shop to all records of a store. */
export const productUpdatesActionCreator = createActionCreator({
  actionKey: 'shop:productUpdates',
  callback: (applyUpdates: ApplyUpdates) => applyUpdates,
});

/** Gives the store of a zone the shop's product updates. `StowlineWrapper` gives them to the store of the page. */
export const useProductUpdates = ({ dispatch }: Pick<PageStore, 'dispatch'>): void =>
  useEffect(
    () =>
      findPageShop()?.onProductUpdates((applyUpdates) =>
        dispatch(productUpdatesActionCreator.create(applyUpdates)),
      ),
    [dispatch],
  );
