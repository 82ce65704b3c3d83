import { lazyComponent } from '@platform/network/lazyComponent';
import { useStoreFlag } from '@/core/store/flags';
import { getStoreHandle } from '@/core/store/zoneInfo';

const StoreVisit = lazyComponent(async () => ({ default: (await import('./StoreVisit')).StoreVisit }));

/** The sheet with a store's posts. Its code loads only when the shopper enters a store. */
export function InStoreSheet() {
  const isInStore = Boolean(getStoreHandle(useStoreFlag('lastZoneInfo')));
  const isOpenRequested = useStoreFlag('showStoreOverlayWhenActive');
  return isInStore || isOpenRequested ? <StoreVisit /> : null;
}
