import { type ComponentType, useEffect, useState } from 'react';
import { logError } from '@/core/logging/console';

/** The slides, loaded once the gate is on show: nobody waits for them, nor misses them when they do not come. */
export function LateCarousel() {
  const [Carousel, setCarousel] = useState<ComponentType>();
  useEffect(() => {
    const load = async () => {
      const { StartCarousel } = await import('@/screens/start/slides/StartCarousel');
      setCarousel(() => StartCarousel);
      // What the controls open is to be there when they are pressed.
      await import('@/screens/start/login/ShopifyAuthWebViewModal');
      await import('@/screens/start/region/ActionSheetPopover');
    };
    load().catch(logError);
  }, []);
  return Carousel && <Carousel />;
}
