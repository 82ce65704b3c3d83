import { logError } from '@/core/logging/console';
import { store } from '@/state/store';
import { loadCMSFonts } from './loadCMSFonts';
import { onLaunchApp } from './onLaunchApp';
import { prefetchFirstScreen } from './prefetchFirstScreen';
import { whenFirstScreenIsDrawn } from './whenShopperIsKnown';

// Nobody waits for any of them, and none may stop the first screen.
prefetchFirstScreen(store).catch(logError);
whenFirstScreenIsDrawn(store).then(loadCMSFonts).catch(logError);
onLaunchApp(store).catch(logError);
