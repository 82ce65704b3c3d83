import { type NativeModule, requireNativeModule } from 'expo';
import { type PropsWithChildren, useEffect, useState } from 'react';
import { Keyboard, PixelRatio, StyleSheet, View } from 'react-native';

/** See `native/KeyboardEdge.kt`. */
type KeyboardEdge = InstanceType<typeof NativeModule<{ onMove(edge: { y: number }): void }>>;

/** Keeps the app above the keyboard, since Android doesn't resize edge-to-edge windows. */
export function KeyboardAvoider({ children }: PropsWithChildren) {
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
      setKeyboardTop((current) => (current === undefined ? current : y / PixelRatio.get())),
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
