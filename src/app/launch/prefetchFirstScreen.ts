import { fetchFonts } from '@platform/fontRegistry';
import { logError } from '@/core/logging/console';
import { LateHome } from '@/navigation/home/LateHome';
import discoverScreen from '@/screens/discover/DiscoverHome/route';
import { TarvikStacked } from '@/screens/discover/feed-config/feed';
import { prefetchSlides } from '@/screens/start/gate/LateCarousel';
import type { AppStore } from '@/state/store';
import { whenShopperIsKnown } from './whenShopperIsKnown';

/** Loads the late parts of the first screens ahead, while the launch is still going on. */
export async function prefetchFirstScreen(store: AppStore): Promise<void> {
  // Guests need Home right after the gate.
  LateHome.prefetch().catch(logError);
  const { isMember } = await whenShopperIsKnown(store);
  if (!isMember) await prefetchSlides();
  await Promise.all([fetchFonts(), discoverScreen.component.prefetch(), TarvikStacked.prefetch()]);
}
