import { type NativeModule, requireNativeModule } from 'expo';
import { type PropsWithChildren, useEffect, useState } from 'react';
import { Keyboard, PixelRatio, StyleSheet, View } from 'react-native';

/** See `native/KeyboardEdge.kt`. */
type KeyboardEdge = InstanceType<typeof NativeModule<{ onMove(edge: { y: number }): void }>>;

/** Ends the app above the keyboard. Android no longer shrinks a window that reaches behind the system bars. */
export function KeyboardRoom({ children }: PropsWithChildren) {
  const [height, setHeight] = useState(0);
  const [keyboardTop, setKeyboardTop] = useState<number>();
  const isOpen = keyboardTop !== undefined;
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => setKeyboardTop(endCoordinates.screenY)),
      Keyboard.addListener('keyboardDidHide', () => setKeyboardTop(undefined)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);
  useEffect(() => {
    if (!isOpen) return;
    // For another field or language, the keyboard may be taller.
    const subscription = requireNativeModule<KeyboardEdge>('KeyboardEdge').addListener('onMove', ({ y }) =>
      setKeyboardTop((known) => (known === undefined ? known : y / PixelRatio.get())),
    );
    return () => subscription.remove();
  }, [isOpen]);
  return (
    <View
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={[styles.fill, { paddingBottom: Math.max(0, height - (keyboardTop ?? height)) }]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
