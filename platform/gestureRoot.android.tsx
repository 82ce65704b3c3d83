import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { KeyboardRoom } from './keyboardRoom';

export function GestureRoot({ children }: PropsWithChildren) {
  return (
    <GestureHandlerRootView style={styles.fill}>
      <KeyboardRoom>{children}</KeyboardRoom>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
