import { type ReactElement, useState } from 'react';
import { Animated, type ImageProps, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

const FADE_MS = 200;

/** An image that fades in once it is loaded. */
function FadeInImage({ onLoad, style, ...image }: ImageProps) {
  const [opacity] = useState(() => new Animated.Value(0));
  return (
    <Animated.Image
      {...image}
      // Turns off Android's own fade.
      fadeDuration={0}
      onLoad={(event) => {
        Animated.timing(opacity, { duration: FADE_MS, toValue: 1, useNativeDriver: true }).start();
        onLoad?.(event);
      }}
      style={[{ opacity }, style]}
    />
  );
}

type Props = {
  imageProps: ImageProps;
  overlay?: ReactElement;
  /** A corner ("topLeft", "bottomRight" and so on) or "center". */
  overlayPosition?: string;
  style?: StyleProp<ViewStyle>;
};

export function ImageWithOverlay({ imageProps, overlay, overlayPosition = 'bottomLeft', style }: Props) {
  return (
    <View style={style}>
      <FadeInImage {...imageProps} />
      {overlay && <View style={[styles.overlayContainer, positions[overlayPosition]]}>{overlay}</View>}
    </View>
  );
}

const styles = StyleSheet.create({ overlayContainer: { padding: 10, position: 'absolute' } });

const positions: Record<string, ViewStyle> = {
  bottomLeft: { bottom: 0, left: 0 },
  bottomRight: { bottom: 0, right: 0 },
  center: { alignItems: 'center', bottom: 0, justifyContent: 'center', left: 0, right: 0, top: 0 },
  topLeft: { left: 0, top: 0 },
  topRight: { right: 0, top: 0 },
};
