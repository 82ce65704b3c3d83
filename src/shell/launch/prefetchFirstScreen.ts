import { logError } from '@/core/logging/console';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue } from '@/core/storage/storage';
import { navigationReady } from '@/navigation/deepLinks/readiness';
import { LazyHome } from '@/navigation/home/LazyHome';
import { prefetchScreen } from '@/navigation/tabScreens';
import { reportDevice } from '@/reports/attributes/deviceAttributes';
import { TarvikFeed } from '@/screens/discover/feed-config/feed';
import { gateImageSettled } from '@/screens/start/gate/gateImage';
import { prefetchSlides } from '@/screens/start/gate/LazyCarousel';
import { authStatusSelector } from '@/state/selectors/auth';
import { store } from '@/state/store';
import { loadCMSFonts } from './loadCMSFonts';

/** Resolves when the launch has checked whether somebody is signed in, which decides the first screen. */
const waitForAuthStatus = (): Promise<{ isMember: boolean }> =>
  new Promise((resolve) => {
    const check = () => {
      const status = authStatusSelector(store.getState());
      if (status === 'unknown') return;
      unsubscribe();
      resolve({ isMember: status === 'authenticated' });
    };
    const unsubscribe = store.subscribe(check);
    check();
  });

const prefetchFeeds = () => Promise.all([prefetchScreen('DiscoverHome'), TarvikFeed.prefetch()]);

/** Prefetches the lazy parts of the first screens during the launch, and then loads the content's fonts. */
export async function prefetchFirstScreen(): Promise<void> {
  // Guests need Home right after the gate.
  LazyHome.prefetch().catch(logError);
  const hasBeenHome = await getStorageValue(AsyncStorageKeys.VisitStatus).catch(logError);
  // At a first visit, the gate's images come before the feeds. Rendering the gate would delay their request.
  (hasBeenHome ? prefetchFeeds() : prefetchSlides()).catch(logError);
  const { isMember } = await waitForAuthStatus();
  // The fonts wait for those images, too.
  const hasGateImage = !hasBeenHome && !isMember;
  void navigationReady.then(() => (hasGateImage ? gateImageSettled : undefined)).then(loadCMSFonts);
  if (isMember) reportDevice();
  else await prefetchSlides();
  await prefetchFeeds();
}
