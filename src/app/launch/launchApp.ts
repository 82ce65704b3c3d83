import { restartApp } from '@platform/restart';
import { onToldByTab } from '@platform/tabs';
import { logError } from '@/core/logging/console';
import { closeSession } from '@/core/session/session';
import { store } from '@/state/store';
import { loadCMSFonts } from './loadCMSFonts';
import { onLaunchApp } from './onLaunchApp';
import { prefetchFirstScreen } from './prefetchFirstScreen';
import { whenFirstScreenIsDrawn } from './whenShopperIsKnown';

// Somebody came or went in another tab: nothing more is shown or sent for the customer of this one.
onToldByTab(() => {
  closeSession();
  restartApp();
});

// Nobody waits for any of them, and none may stop the first screen.
prefetchFirstScreen(store).catch(logError);
whenFirstScreenIsDrawn(store).then(loadCMSFonts).catch(logError);
onLaunchApp(store).catch(logError);
