import { type PropsWithChildren, useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

/** Ends the app where the keyboard begins. Android no longer shrinks a window that reaches behind the system's bars. */
export function KeyboardRoom({ children }: PropsWithChildren) {
  const [height, setHeight] = useState(0);
  const [keyboardTop, setKeyboardTop] = useState<number>();
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => setKeyboardTop(endCoordinates.screenY)),
      Keyboard.addListener('keyboardDidHide', () => setKeyboardTop(undefined)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);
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
