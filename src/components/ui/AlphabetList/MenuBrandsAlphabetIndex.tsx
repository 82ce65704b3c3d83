import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  type AnimatedRef,
  type SharedValue,
  scrollTo,
  useSharedValue,
} from 'react-native-reanimated';
import { Text } from '@/components/ui/Text/Text';
import { createStyles, useStyles } from '@/theme/styles';
import { getLetterIndex, getSectionTop, LETTER_HEIGHT } from './letterPlaces';

type Props = {
  letters: readonly string[];
  list: AnimatedRef<Animated.ScrollView>;
  /** Of the list's header and sections, as they are at the moment. */
  heights: SharedValue<Record<string, number>>;
};

/** The letters at the side of a list. A finger on them scrolls it without waiting for the app's own thread. */
export function MenuBrandsAlphabetIndex({ heights, letters, list }: Props) {
  const { styles } = useStyles(stylesFactory);
  const reached = useSharedValue(0);

  const scrollToLetter = (y: number, isForced: boolean) => {
    'worklet';
    const index = getLetterIndex(y, letters.length);
    if (!isForced && index === reached.get()) return;
    reached.set(index);
    scrollTo(list, 0, getSectionTop(heights.get(), letters, index), true);
  };
  const drag = Gesture.Pan()
    .hitSlop(REACH)
    .onUpdate(({ y }) => scrollToLetter(y, false));
  const tap = Gesture.Tap()
    .hitSlop(REACH)
    .onStart(({ y }) => scrollToLetter(y, true));

  return (
    // A screen reader goes from heading to heading.
    <View aria-hidden pointerEvents="box-none" style={styles.side}>
      <GestureDetector gesture={Gesture.Simultaneous(drag, tap)}>
        <View style={{ height: letters.length * LETTER_HEIGHT }}>
          {letters.map((letter) => (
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

/** Around the letters. */
const REACH = { left: 10, top: LETTER_HEIGHT / 2 };

const stylesFactory = createStyles({
  side: { bottom: 0, justifyContent: 'center', position: 'absolute', right: 0, top: 0 },
  letter: {
    height: LETTER_HEIGHT,
    paddingLeft: 10,
    paddingRight: 4,
    textAlign: 'center',
    // A letter answers half a cell to either side of its middle, the first one from the very top.
    top: -LETTER_HEIGHT / 2,
  },
});
