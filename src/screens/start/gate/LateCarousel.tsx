import { type ComponentType, useEffect, useState } from 'react';
import { logError } from '@/core/logging/console';

/** The slides, loaded once the gate is on show: nobody waits for them, nor misses them when they do not come. */
export function LateCarousel() {
  const [Carousel, setCarousel] = useState<ComponentType>();
  useEffect(() => {
    const load = async () => {
      const { StartCarousel } = await import('@/screens/start/slides/StartCarousel');
      setCarousel(() => StartCarousel);
    };
    load().catch(logError);
  }, []);
  return Carousel && <Carousel />;
}
