import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

/** The view in which gestures are recognised: fills its parent. A browser needs none around its page. */
export function GestureRoot({ children }: PropsWithChildren) {
  return <View style={styles.fill}>{children}</View>;
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
