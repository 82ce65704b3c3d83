import { restartApp } from '@platform/device/restart';
import { onToldByTab } from '@platform/device/tabs';
import { noteMissedChange } from '@/commerce/storefront/cart/rememberedBag';
import { logError } from '@/core/logging/console';
import { closeSession } from '@/core/session/session';
import { navigationReady } from '@/navigation/deepLinks/readiness';
import { store } from '@/state/store';
import { loadCMSFonts } from './loadCMSFonts';
import { onLaunchApp } from './onLaunchApp';
import { prefetchFirstScreen } from './prefetchFirstScreen';

// The customer has changed in another tab, so this one ends its session and starts again.
onToldByTab('customer', () => {
  closeSession();
  restartApp();
});

onToldByTab('bag', noteMissedChange);

// All of these run in the background, and none may stop the first screen.
prefetchFirstScreen(store).catch(logError);
navigationReady.then(loadCMSFonts).catch(logError);
onLaunchApp(store).catch(logError);
