import { lazyComponent } from '@platform/network/lazyComponent';
import { logError } from '@/core/logging/console';
import { onboardingSlidesQuery } from '@/screens/start/slides/onboardingSlidesQuery';

/** The slides behind the gate, which renders without waiting for them. */
export const LazyCarousel = lazyComponent(async () => ({
  default: (await import('@/screens/start/slides/StartCarousel')).StartCarousel,
}));

/** Starts loading the slides while the gate is still rendering. */
export async function prefetchSlides(): Promise<void> {
  LazyCarousel.prefetch().catch(logError);
  try {
    await onboardingSlidesQuery().fetch();
  } catch (error) {
    logError(error);
    // Makes the gate retry, if it is waiting for the slides.
    onboardingSlidesQuery().invalidate();
  }
}
