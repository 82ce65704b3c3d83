import { useInView } from '@framework/ui-kit/state/useInView';
import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';

const PERIOD_MS = 1200;

/**
 * Animates a value from 0 to 1 and back while the skeleton's view is visible. At half the speed, it takes twice as
 * long.
 */
export function useShimmer(speed: number, findView: () => object | null | undefined): Animated.Value {
  const isInView = useInView(findView);
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isInView) return;
    const animateTo = (toValue: number) =>
      Animated.timing(progress, {
        duration: PERIOD_MS / speed / 2,
        easing: Easing.inOut(Easing.quad),
        toValue,
        // In a browser, lists would otherwise wait for the end of the animation before they render more rows.
        isInteraction: false,
        useNativeDriver: true,
      });
    const loop = Animated.loop(Animated.sequence([animateTo(1), animateTo(0)]));
    loop.start();
    return () => loop.stop();
  }, [isInView, progress, speed]);
  return progress;
}
