import { connectPagesToShop, type ModalControls } from '@framework/app-builder/loader/shopForPages';
import { bindProps } from '@framework/engagement/render/bindProps';
import type { ComponentType } from 'react';
import { showToast } from '@/components/ui/showToast/showToast';
import { logError } from '@/core/logging/console';
import { refreshAfterOrder } from '@/customer/cart/refreshAfterOrder';
import { showModal } from '@/navigation/modals/showModal';
import { watchRemoval } from '@/state/query/removeQueries';
import { authStatusSelector } from '@/state/selectors/auth';
import { store } from '@/state/store';
import { createPageSources } from './createPageSources';

/* Gives the published pages in posts access to the app's shop, bag and modals. */

/**
 * The shopper's attributes and the values of placeholders that pages may read. They exclude, for example, the e-mail
 * address and purchases.
 */
const readableKeys = new Set([
  'Country',
  'Login Status',
  'apparelSize',
  'currencyCountry',
  'customerRegion',
  'dateToday',
  'firstName',
  'greeting',
  'language',
  'pantsSize',
  'shoesSize',
]);

connectPagesToShop({
  createPageSources,
  onInvalidate(onChange) {
    let previous = authStatusSelector(store.getState());
    const stopWatchingCustomer = store.subscribe(() => {
      const current = authStatusSelector(store.getState());
      if (current === previous) return;
      previous = current;
      onChange();
    });
    const stopWatchingShop = watchRemoval('shopify', onChange);
    return () => {
      stopWatchingCustomer();
      stopWatchingShop();
    };
  },
  getHostsWithoutPageScripts: async () =>
    (await import('./hostsWithoutPageScripts')).getHostsWithoutPageScripts(),
  isReadableByPages: (key) => readableKeys.has(key),
  showMessage: (text2) => showToast({ type: 'error', text2 }),
  showModal: <P extends object>(Component: ComponentType<ModalControls & P>, props: P) =>
    showModal(bindProps<P, ModalControls>(Component, props)),
  recordOrder: (cartId) => void refreshAfterOrder(cartId).catch(logError),
});
