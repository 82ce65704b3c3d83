import { KeyboardRoom } from '@platform/layout/keyboardRoom';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { isMoving } from './pressGuard';

export function GestureRoot({ children }: PropsWithChildren) {
  return (
    <GestureHandlerRootView style={styles.fill}>
      <View onStartShouldSetResponderCapture={isMoving} style={styles.fill}>
        <KeyboardRoom>{children}</KeyboardRoom>
      </View>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
