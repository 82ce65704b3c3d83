import { lazyComponent } from '@platform/network/lazyComponent';
import { logError } from '@/core/logging/console';

const load = () => import('@/screens/start/slides/StartCarousel');

/** The slides behind the gate, which is rendered without waiting for them. */
export const LazyCarousel = lazyComponent(async () => ({ default: (await load()).StartCarousel }));

/** Begins to load the slides while the gate is still being rendered. */
export async function prefetchSlides(): Promise<void> {
  const { onboardingSlidesQuery } = await load();
  try {
    await onboardingSlidesQuery().fetch();
  } catch (error) {
    logError(error);
    // If the gate is waiting for the slides, it asks again.
    onboardingSlidesQuery().invalidate();
  }
}
