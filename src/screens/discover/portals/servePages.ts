import { type ModalControls, SHOW_MODAL, type ShowModal } from '@framework/app-builder/app-interface/modals';
import { Injector } from '@framework/app-builder/Injector';
import { withKnownCursors } from '@framework/app-builder/integrations/search/withKnownCursors';
import { DATA_SOURCES } from '@framework/app-builder/loader/getDataSources';
import { PAGE_SHOP } from '@framework/app-builder/loader/pageShop';
import { bindProps } from '@framework/engagement/render/bindProps';
import type { ComponentType } from 'react';
import { showStackModal } from '@/navigation/modals/showStackModal';
import { watchRemoval } from '@/state/query/removeQueries';
import { getData } from '@/state/selectors/cart';
import { store } from '@/state/store';

/** What the pages of posts can use of the app, besides its portals. */

Injector.provide({
  provide: DATA_SOURCES,
  async useValue() {
    const sources = await import('@/commerce/storefront/dataSources');
    const implementation = withKnownCursors(await sources.commerceDataSourcePromise);
    return { shop: { applicableTo: 'commerceDataSource', implementation, type: 'shopify' } };
  },
});

Injector.provide({
  provide: PAGE_SHOP,
  useValue: {
    load: async () => (await import('../pageShop/pageShop')).loadPageShop(),
    onChange: (onChange) => watchRemoval('shopify', onChange),
    onBagChange(onChange) {
      let known = getData(store.getState());
      return store.subscribe(() => {
        const bag = getData(store.getState());
        if (bag === known) return;
        known = bag;
        onChange();
      });
    },
  },
});

Injector.provide<ShowModal>({
  provide: SHOW_MODAL,
  useValue: <P extends object>(Component: ComponentType<ModalControls & P>, props: P) =>
    showStackModal(bindProps<P, ModalControls>(Component, props)),
});
