import { fetchFonts } from '@platform/fontRegistry';
import { logError } from '@/core/logging/console';
import { LateHome } from '@/navigation/home/LateHome';
import discoverScreen from '@/screens/discover/DiscoverHome/route';
import { prefetchSlides } from '@/screens/start/gate/LateCarousel';
import type { AppStore } from '@/state/store';
import { whenShopperIsKnown } from './whenShopperIsKnown';

/** Sends for what the first screens load late, long before they are drawn. */
export async function prefetchFirstScreen(store: AppStore): Promise<void> {
  // A guest will want it next.
  LateHome.prefetch().catch(logError);
  const { isMember } = await whenShopperIsKnown(store);
  if (!isMember) await prefetchSlides();
  await Promise.all([fetchFonts(), discoverScreen.component.prefetch()]);
}
