import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Loading } from '@/components/ui/Loading/Loading';

const PATIENCE_MS = 400;

/** Holds a screen's place. Most screens are there before anybody waits: only a slow one is worth a word. */
export function LateLoading() {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const fade = Animated.timing(opacity, {
      delay: PATIENCE_MS,
      duration: 200,
      toValue: 1,
      useNativeDriver: true,
    });
    fade.start();
    return () => fade.stop();
  }, [opacity]);
  return (
    <Animated.View style={[styles.centre, { opacity }]}>
      <Loading />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ centre: { alignItems: 'center', flex: 1, justifyContent: 'center' } });
