import { coverLateScreen } from '@platform/device/splash';
import type { StandInProps } from '@platform/network/lateComponent';
import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { Loading } from '@/components/ui/Loading/Loading';
import { i18n, keys } from '@/i18n/i18n';
import { ScreenFault } from './ScreenFault';
import { StandInGround } from './StandInGround';

const SPINNER_AFTER_MS = 400;

/** Stands in for a screen whose code is still loading. The spinner appears only if that takes long. */
export function LateLoading({ retry }: StandInProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  const isLoading = !retry;
  useEffect(() => (isLoading ? coverLateScreen() : undefined), [isLoading]);
  useEffect(() => {
    const fade = Animated.timing(opacity, {
      delay: SPINNER_AFTER_MS,
      duration: 200,
      toValue: 1,
      useNativeDriver: true,
    });
    fade.start();
    return () => fade.stop();
  }, [opacity]);
  if (retry) return <ScreenFault message={i18n.string(keys.errors.networkError)} onRetry={retry} />;
  return (
    <StandInGround>
      <Animated.View style={{ opacity }}>
        <Loading />
      </Animated.View>
    </StandInGround>
  );
}
