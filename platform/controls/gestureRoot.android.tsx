import { KeyboardAvoider } from '@platform/layout/keyboardAvoider';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { isTransitioning } from './pressGuard';

export function GestureRoot({ children }: PropsWithChildren) {
  return (
    <GestureHandlerRootView style={styles.fill}>
      <View onStartShouldSetResponderCapture={isTransitioning} style={styles.fill}>
        <KeyboardAvoider>{children}</KeyboardAvoider>
      </View>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
