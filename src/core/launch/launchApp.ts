import { logError } from '@/core/logging/console';
import { loadCMSFonts } from '@/state/launch/loadCMSFonts';
import { onLaunchApp } from '@/state/launch/onLaunchApp';
import { whenFirstScreenIsDrawn } from '@/state/launch/whenShopperIsKnown';
import { store } from '@/state/store';
import { prefetchFirstScreen } from './prefetchFirstScreen';

// Nobody waits for any of them, and none may stop the first screen.
prefetchFirstScreen(store).catch(logError);
whenFirstScreenIsDrawn(store).then(loadCMSFonts).catch(logError);
onLaunchApp(store).catch(logError);
