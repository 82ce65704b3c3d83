import { useInView } from '@framework/ui-kit/state/useInView';
import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';

const PERIOD_MS = 1200;

/**
 * Animates a value from 0 to 1 and back as long as the skeleton's view can be seen. At half the speed it takes twice the
 * time.
 */
export function useShimmer(speed: number, findView: () => unknown): Animated.Value {
  const isInSight = useInView(findView);
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isInSight) return;
    const turn = (toValue: number) =>
      Animated.timing(progress, {
        duration: PERIOD_MS / speed / 2,
        easing: Easing.inOut(Easing.quad),
        toValue,
        // In a browser, lists would otherwise wait for its end before they render more rows.
        isInteraction: false,
        useNativeDriver: true,
      });
    const loop = Animated.loop(Animated.sequence([turn(1), turn(0)]));
    loop.start();
    return () => loop.stop();
  }, [isInSight, progress, speed]);
  return progress;
}
