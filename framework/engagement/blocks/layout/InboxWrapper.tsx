import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { readNumber } from '@framework/guards/readers';
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

const STRIP_WIDTH = 24;
/** The index from which on blocks have a white background. */
const FIRST_WHITE_BLOCK_INDEX = 3;

/**
 * A block's background in a list over an image; there is no inbox. The first block has none. Behind the next two, a
 * white strip slides in from the edge, and all others are on white.
 */
export const InboxWrapper = defineBlock(
  { /** The block's index in the list. */ animateIndex: readNumber },
  ({ animateIndex = 0, children }) => (
    <View style={animateIndex >= FIRST_WHITE_BLOCK_INDEX && styles.white}>
      {animateIndex > 0 && animateIndex < FIRST_WHITE_BLOCK_INDEX && <Strip />}
      {children}
    </View>
  ),
);

export const WhiteInboxWrapper = defineBlock({}, ({ children }) => (
  <View style={styles.white}>{children}</View>
));

function Strip() {
  const [translateX] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const slide = Animated.timing(translateX, {
      delay: 250,
      duration: 600,
      easing: Easing.out(Easing.ease),
      toValue: STRIP_WIDTH,
      useNativeDriver: true,
    });
    slide.start();
    return () => slide.stop();
  }, [translateX]);
  return (
    <Animated.View style={[styles.white, styles.strip, { transform: [{ translateX }] }]} testID="strip" />
  );
}

const styles = StyleSheet.create({
  strip: { bottom: 0, left: 0, position: 'absolute', top: 0, width: STRIP_WIDTH },
  white: { backgroundColor: '#fff' },
});
