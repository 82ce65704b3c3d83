import { lateComponent } from '@platform/network/lateComponent';
import { logError } from '@/core/logging/console';

const load = () => import('@/screens/start/slides/StartCarousel');

/** The slides behind the gate, which is drawn without waiting for them. */
export const LateCarousel = lateComponent(async () => ({ default: (await load()).StartCarousel }));

/** Begins to load the slides while the gate is still being drawn. */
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
