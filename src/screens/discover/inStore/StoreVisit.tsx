import { blockAccidentalPresses } from '@platform/controls/pressGuard';
import { onSystemBack } from '@platform/device/systemBack';
import { useEffect, useState } from 'react';
import { storeDataQuery } from '@/commerce/storefront/storeData';
import { setStoreFlag, useStoreFlag } from '@/core/store/flags';
import { getStoreHandle } from '@/core/store/zoneInfo';
import { Portal } from '@/navigation/home/Portal';
import { setTabsCovered } from '@/navigation/home/TabContent';
import { getActiveRootTabName, onNavigationStart } from '@/navigation/navigator/homeTab';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { StoreSheet } from './StoreSheet';

/** Shows the sheet with a store's posts over the tabs, while the shopper is in a store that has posts. */
export function StoreVisit() {
  const zone = useStoreFlag('lastZoneInfo');
  const isOpenRequested = useStoreFlag('showStoreOverlayWhenActive');
  const storeHandle = getStoreHandle(zone);
  const { data: store, isPending } = useDefinedQuery(storeDataQuery(storeHandle));
  const [isOpen, setOpen] = useState(false);
  const hasPosts = Boolean(storeHandle && store?.fields?.length);
  // The next visit starts with the sheet closed.
  if (isOpen && !hasPosts) setOpen(false);

  // A link may request the open sheet before the store's data has loaded. Navigating elsewhere cancels the request.
  useEffect(() => {
    if (!isOpenRequested) return;
    const clearRequest = () => setStoreFlag('showStoreOverlayWhenActive', false);
    if (isPending) return onNavigationStart(clearRequest);
    clearRequest();
    setOpen(true);
  }, [isPending, isOpenRequested]);

  // Closes the sheet when a screen opens, which it would otherwise cover.
  useEffect(() => (isOpen ? onNavigation(() => setOpen(false)) : undefined), [isOpen]);

  useEffect(() => {
    setTabsCovered(isOpen);
    return () => setTabsCovered(false);
  }, [isOpen]);

  const moveSheet = (isOpening: boolean) => {
    blockAccidentalPresses();
    setOpen(isOpening);
  };
  if (!hasPosts || !storeHandle) return null;
  return (
    <Portal>
      <StoreSheet isOpen={isOpen} name={zone?.name} setOpen={moveSheet} storeHandle={storeHandle} />
    </Portal>
  );
}

/** Calls `close` when the shopper opens a screen or goes back. */
function onNavigation(close: () => void): () => void {
  const stopListening = onNavigationStart(close);
  const stopBack = onSystemBack(() => {
    // If a modal covers the tabs, "back" closes that first.
    const isVisible = getActiveRootTabName() !== undefined;
    if (isVisible) close();
    return isVisible;
  });
  return () => {
    stopListening();
    stopBack();
  };
}
