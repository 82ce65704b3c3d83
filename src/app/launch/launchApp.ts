import { restartApp } from '@platform/device/restart';
import { onTabNotification } from '@platform/device/tabs';
import { followOtherTab } from '@/commerce/storefront/cart/trackedLines';
import { logError } from '@/core/logging/console';
import { closeSession } from '@/core/session/session';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue } from '@/core/storage/storage';
import { navigationReady } from '@/navigation/deepLinks/readiness';
import { gatePictureSettled } from '@/screens/start/gate/gatePicture';
import { store } from '@/state/store';
import { loadCMSFonts } from './loadCMSFonts';
import { onLaunchApp } from './onLaunchApp';
import { prefetchFirstScreen } from './prefetchFirstScreen';
import { whenShopperIsKnown } from './whenShopperIsKnown';

// The customer has changed in another tab, so this one ends its session and starts again.
onTabNotification('customer', () => {
  closeSession();
  restartApp();
});

onTabNotification('bag', followOtherTab);

/** At the first visit, the gate's picture has the network to itself. */
async function loadFonts(): Promise<void> {
  const hasBeenHome = await getStorageValue(AsyncStorageKeys.VisitStatus).catch(logError);
  await navigationReady;
  if (!hasBeenHome && !(await whenShopperIsKnown(store)).isMember) await gatePictureSettled;
  await loadCMSFonts();
}

// All of these run in the background, and none may stop the first screen.
prefetchFirstScreen(store).catch(logError);
loadFonts().catch(logError);
onLaunchApp(store).catch(logError);
