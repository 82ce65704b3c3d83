import { lateComponent } from '@platform/lateComponent';
import { useStoreFlag } from '@/core/store/flags';
import { getStoreHandle } from '@/core/store/zoneInfo';

const StoreVisit = lateComponent(async () => ({ default: (await import('./StoreVisit')).StoreVisit }));

/** Waits for the shopper to walk into a store: until then nothing of what a visit needs is loaded. */
export function InStoreSheet() {
  const isInStore = Boolean(getStoreHandle(useStoreFlag('lastZoneInfo')));
  const isWanted = useStoreFlag('showStoreOverlayWhenActive');
  return isInStore || isWanted ? <StoreVisit /> : null;
}
