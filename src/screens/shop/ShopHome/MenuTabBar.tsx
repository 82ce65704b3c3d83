import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type LayoutRectangle, ScrollView } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { Pressable } from '@/components/ui/Pressable/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions/useScreenDimensions';
import { MENU_MARGIN } from '@/screens/shop/menu/menuMargin';
import { createStyles, useStyles } from '@/theme/styles';

type Props = {
  titles: readonly string[];
  index: number;
  onPress: (index: number) => void;
  /** The scroll position of the pages, which the underline follows. */
  position: SharedValue<number>;
};

type Place = Pick<LayoutRectangle, 'x' | 'width'>;

const NOWHERE: Place = { x: 0, width: 0 };
/** More titles than this don't fit side by side. */
const MAX_FIXED = 4;
/** The margin on both sides of a title in a scrolling bar. */
const MARGIN = 16;

/** The titles of the shop's tabs. */
export function MenuTabBar({ index, onPress, position, titles }: Props) {
  const { styles } = useStyles(stylesFactory);
  const { screenWidth } = useScreenDimensions();
  const bar = useRef<ScrollView>(null);
  const [measured] = useState(() => new Map<number, Place>());
  const places = useSharedValue<readonly Place[]>([]);
  const isFixed = titles.length <= MAX_FIXED;
  const margin = isFixed ? 0 : MARGIN;

  const reveal = ({ width, x }: Place) => bar.current?.scrollTo({ x: x + (width - screenWidth) / 2 });
  const revealShown = useEffectEvent((shown: number) => reveal(measured.get(shown) ?? NOWHERE));
  useEffect(() => revealShown(index), [index]);

  const measure = (tab: number, { width, x }: LayoutRectangle) => {
    const place = { x: x + margin, width: width - 2 * margin };
    measured.set(tab, place);
    places.set(titles.map((_title, other) => measured.get(other) ?? NOWHERE));
    if (tab === index) reveal(place);
  };

  const underline = useAnimatedStyle(() => {
    const before = Math.floor(position.get());
    const progress = position.get() - before;
    const from = places.get()[before] ?? NOWHERE;
    const to = places.get()[before + 1] ?? from;
    return {
      left: from.x + progress * (to.x - from.x),
      width: from.width + progress * (to.width - from.width),
    };
  });

  return (
    <ScrollView
      accessibilityRole="tablist"
      contentContainerStyle={isFixed ? styles.fixed : styles.loose}
      horizontal
      ref={bar}
      showsHorizontalScrollIndicator={false}
      style={styles.bar}
    >
      {titles.map((title, tab) => (
        <Pressable
          accessibilityRole="tab"
          aria-selected={tab === index}
          // biome-ignore lint/suspicious/noArrayIndexKey: two tabs may have the same title.
          key={tab}
          onLayout={({ nativeEvent }) => measure(tab, nativeEvent.layout)}
          onPress={() => onPress(tab)}
          style={[
            styles.tab,
            isFixed && styles.fixedTab,
            { paddingHorizontal: margin },
            tab !== index && styles.other,
          ]}
        >
          <Text letterSpacing={2} numberOfLines={1} type="proxima-bold-xs">
            {title}
          </Text>
        </Pressable>
      ))}
      <Animated.View style={[styles.underline, underline]} />
    </ScrollView>
  );
}

const stylesFactory = createStyles(({ iconStrokeSelected, systemBackgroundPrimary }) => ({
  bar: { backgroundColor: systemBackgroundPrimary, flexGrow: 0 },
  fixed: { width: '100%' },
  // Aligns the first title with the menu below.
  loose: { paddingHorizontal: MENU_MARGIN - MARGIN },
  tab: { alignItems: 'center', height: 44, justifyContent: 'center' },
  fixedTab: { flex: 1 },
  other: { opacity: 0.4 },
  underline: { backgroundColor: iconStrokeSelected, bottom: 0, height: 1, position: 'absolute' },
}));
