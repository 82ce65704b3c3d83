import { keepSplashWhileLoading } from '@platform/device/splash';
import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { Loading } from '@/components/ui/Loading';
import { FallbackBackground } from './FallbackBackground';

const SPINNER_DELAY_MS = 400;

/** The fallback of a screen whose code is still loading. The spinner appears only if that takes long. */
export function LoadingFallback() {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(keepSplashWhileLoading, []);
  useEffect(() => {
    const fade = Animated.timing(opacity, {
      delay: SPINNER_DELAY_MS,
      duration: 200,
      toValue: 1,
      useNativeDriver: true,
    });
    fade.start();
    return () => fade.stop();
  }, [opacity]);
  return (
    <FallbackBackground>
      <Animated.View style={{ opacity }}>
        <Loading />
      </Animated.View>
    </FallbackBackground>
  );
}
