import { type PropsWithChildren, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

type Props = PropsWithChildren<{ /** Its place in the list, from 0. */ animateIndex?: number }>;

/** The strip comes out behind the second and third post of an animated list; later ones lie on white. */
const LAST_WITH_STRIP = 2;

export function InboxWrapper({ animateIndex = 0, children }: Props) {
  if (animateIndex > LAST_WITH_STRIP) return <WhiteInboxWrapper>{children}</WhiteInboxWrapper>;
  return (
    <View>
      {animateIndex > 0 && <Strip>{children}</Strip>}
      {children}
    </View>
  );
}

export const WhiteInboxWrapper = ({ children }: PropsWithChildren) => (
  <View style={styles.white}>{children}</View>
);

const STRIP = 24;

/** Shows the edge of a copy, as if more posts lay behind this one. */
function Strip({ children }: PropsWithChildren) {
  const [offset] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const slide = Animated.timing(offset, {
      delay: 250,
      duration: 600,
      easing: Easing.out(Easing.ease),
      toValue: STRIP,
      useNativeDriver: true,
    });
    slide.start();
    return () => slide.stop();
  }, [offset]);
  return (
    <Animated.View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[styles.white, styles.strip, { transform: [{ translateX: offset }] }]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  white: { backgroundColor: '#fff' },
  strip: { bottom: 0, left: 0, position: 'absolute', top: 0, width: STRIP },
});
