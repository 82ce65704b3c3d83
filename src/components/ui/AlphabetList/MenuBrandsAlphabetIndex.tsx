import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  type AnimatedRef,
  type SharedValue,
  scrollTo,
  useSharedValue,
} from 'react-native-reanimated';
import { Text } from '@/components/ui/Text/Text';
import { getLetterIndex, getSectionTop, LETTER_HEIGHT } from './letterPositions';

type Props = {
  letters: readonly string[];
  list: AnimatedRef<Animated.ScrollView>;
  /** The current heights of the list's header and sections. */
  heights: SharedValue<Record<string, number>>;
};

/**
 * The letters at the side of a list. They scroll it on the UI thread, so that it follows the finger even when the app
 * is busy.
 */
export function MenuBrandsAlphabetIndex({ heights, letters, list }: Props) {
  const activeIndex = useSharedValue(0);
  const [availableHeight, setAvailableHeight] = useState(Number.POSITIVE_INFINITY);
  /** Only every second or third letter is visible if there is no space for all. */
  const step = Math.max(1, Math.ceil((letters.length * LETTER_HEIGHT) / availableHeight));
  const visibleLetters = letters.filter((_, index) => index % step === 0);

  const scrollToLetter = (y: number, isForced: boolean) => {
    'worklet';
    const index = getLetterIndex(y * step, letters.length);
    if (!isForced && index === activeIndex.get()) return;
    activeIndex.set(index);
    scrollTo(list, 0, getSectionTop(heights.get(), letters, index), true);
  };
  const drag = Gesture.Pan()
    .hitSlop(TOUCH_AREA)
    .onUpdate(({ y }) => scrollToLetter(y, false));
  const tap = Gesture.Tap()
    .hitSlop(TOUCH_AREA)
    .onStart(({ y }) => scrollToLetter(y, true));

  return (
    // Hidden from screen readers, which can jump from heading to heading.
    <View
      aria-hidden
      onLayout={({ nativeEvent }) => setAvailableHeight(nativeEvent.layout.height)}
      pointerEvents="box-none"
      style={styles.side}
    >
      <GestureDetector gesture={Gesture.Simultaneous(drag, tap)}>
        <View style={{ height: visibleLetters.length * LETTER_HEIGHT }}>
          {visibleLetters.map((letter) => (
            <Text
              key={letter}
              lineHeight={11}
              maxFontSizeMultiplier={1.3}
              style={styles.letter}
              type="proxima-bold-xs"
            >
              {letter}
            </Text>
          ))}
        </View>
      </GestureDetector>
    </View>
  );
}

/** The touch area around the letters. */
const TOUCH_AREA = { left: 10, top: LETTER_HEIGHT / 2 };

const styles = StyleSheet.create({
  side: { bottom: 0, justifyContent: 'center', position: 'absolute', right: 0, top: 0 },
  letter: {
    height: LETTER_HEIGHT,
    paddingLeft: 10,
    paddingRight: 4,
    textAlign: 'center',
    // Moved up by half a letter, since a touch selects the nearest letter.
    top: -LETTER_HEIGHT / 2,
  },
});
