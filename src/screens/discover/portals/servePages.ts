import { type ModalControls, SHOW_MODAL, type ShowModal } from '@framework/app-builder/app-interface/modals';
import { Injector } from '@framework/app-builder/Injector';
import { withKnownCursors } from '@framework/app-builder/integrations/search/withKnownCursors';
import { DATA_SOURCES } from '@framework/app-builder/loader/getDataSources';
import { bindProps } from '@framework/engagement/render/bindProps';
import type { ComponentType } from 'react';
import { showStackModal } from '@/navigation/modals/showStackModal';

/** What the pages of posts can use of the app, besides its portals. */

Injector.provide({
  provide: DATA_SOURCES,
  async useValue() {
    const sources = await import('@/commerce/storefront/dataSources');
    const implementation = withKnownCursors(await sources.commerceDataSourcePromise);
    return { shop: { applicableTo: 'commerceDataSource', implementation, type: 'shopify' } };
  },
});

Injector.provide<ShowModal>({
  provide: SHOW_MODAL,
  useValue: <P extends object>(Component: ComponentType<ModalControls & P>, props: P) =>
    showStackModal(bindProps<P, ModalControls>(Component, props)),
});
