import { logError } from '@/core/logging/console';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue } from '@/core/storage/storage';
import { LazyHome } from '@/navigation/home/LazyHome';
import { prefetchScreen } from '@/navigation/tabScreens';
import { reportDevice } from '@/screens/discover/feed-config/deviceAttributes';
import { TarvikStacked } from '@/screens/discover/feed-config/feed';
import { prefetchSlides } from '@/screens/start/gate/LazyCarousel';
import { waitForAuthStatus } from './waitForAuthStatus';

const prefetchFeeds = () => Promise.all([prefetchScreen('DiscoverHome'), TarvikStacked.prefetch()]);

/** Prefetches the lazy parts of the first screens during the launch. */
export async function prefetchFirstScreen(): Promise<void> {
  // Guests need Home right after the gate.
  LazyHome.prefetch().catch(logError);
  // At the first visit, the gate's images come before the feeds.
  const hasBeenHome = await getStorageValue(AsyncStorageKeys.VisitStatus).catch(logError);
  if (hasBeenHome) prefetchFeeds().catch(logError);
  const { isMember } = await waitForAuthStatus();
  if (isMember) reportDevice();
  else await prefetchSlides();
  await prefetchFeeds();
}
