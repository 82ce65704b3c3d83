import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

/** The root view for gestures, which fills its parent. Browsers need only a plain view. */
export function GestureRoot({ children }: PropsWithChildren) {
  return <View style={styles.fill}>{children}</View>;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
