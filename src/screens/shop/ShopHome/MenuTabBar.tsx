import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type LayoutRectangle, ScrollView } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { MENU_MARGIN } from '@/screens/shop/menu/menuMargin';
import { createStyles, useStyles } from '@/theme/styles';

type Props = {
  titles: readonly string[];
  index: number;
  onPress: (index: number) => void;
  /** The scroll position of the pages, which the underline follows. */
  position: SharedValue<number>;
};

type TabLayout = Pick<LayoutRectangle, 'x' | 'width'>;

const EMPTY_LAYOUT: TabLayout = { x: 0, width: 0 };
/** More titles than this don't fit side by side. */
const MAX_FIXED_TABS = 4;
/** The margin on both sides of a title in a scrolling bar. */
const TITLE_MARGIN = 16;

/** The titles of the shop's tabs. */
export function MenuTabBar({ index, onPress, position, titles }: Props) {
  const { styles } = useStyles(stylesFactory);
  const { screenWidth } = useScreenDimensions();
  const bar = useRef<ScrollView>(null);
  const [tabLayouts] = useState(() => new Map<number, TabLayout>());
  const sharedLayouts = useSharedValue<readonly TabLayout[]>([]);
  const isFixed = titles.length <= MAX_FIXED_TABS;
  const margin = isFixed ? 0 : TITLE_MARGIN;

  const scrollToTab = ({ width, x }: TabLayout) =>
    bar.current?.scrollTo({ x: x + (width - screenWidth) / 2 });
  const scrollToIndex = useEffectEvent((tabIndex: number) =>
    scrollToTab(tabLayouts.get(tabIndex) ?? EMPTY_LAYOUT),
  );
  useEffect(() => scrollToIndex(index), [index]);

  const handleLayout = (tabIndex: number, { width, x }: LayoutRectangle) => {
    const layout = { x: x + margin, width: width - 2 * margin };
    tabLayouts.set(tabIndex, layout);
    sharedLayouts.set(titles.map((_title, titleIndex) => tabLayouts.get(titleIndex) ?? EMPTY_LAYOUT));
    if (tabIndex === index) scrollToTab(layout);
  };

  const underlineStyle = useAnimatedStyle(() => {
    const leftIndex = Math.floor(position.get());
    const progress = position.get() - leftIndex;
    const from = sharedLayouts.get()[leftIndex] ?? EMPTY_LAYOUT;
    const to = sharedLayouts.get()[leftIndex + 1] ?? from;
    return {
      left: from.x + progress * (to.x - from.x),
      width: from.width + progress * (to.width - from.width),
    };
  });

  return (
    <ScrollView
      accessibilityRole="tablist"
      contentContainerStyle={isFixed ? styles.fixed : styles.scrollable}
      horizontal
      ref={bar}
      showsHorizontalScrollIndicator={false}
      style={styles.bar}
    >
      {titles.map((title, tabIndex) => (
        <Pressable
          accessibilityRole="tab"
          aria-selected={tabIndex === index}
          // biome-ignore lint/suspicious/noArrayIndexKey: two tabs may have the same title.
          key={tabIndex}
          onLayout={({ nativeEvent }) => handleLayout(tabIndex, nativeEvent.layout)}
          onPress={() => onPress(tabIndex)}
          style={[
            styles.tab,
            isFixed && styles.fixedTab,
            { paddingHorizontal: margin },
            tabIndex !== index && styles.inactive,
          ]}
        >
          <Text letterSpacing={2} numberOfLines={1} type="proxima-bold-xs">
            {title}
          </Text>
        </Pressable>
      ))}
      <Animated.View style={[styles.underline, underlineStyle]} />
    </ScrollView>
  );
}

const stylesFactory = createStyles(({ iconStrokeSelected, systemBackgroundPrimary }) => ({
  bar: { backgroundColor: systemBackgroundPrimary, flexGrow: 0 },
  fixed: { width: '100%' },
  // Aligns the first title with the menu below.
  scrollable: { paddingHorizontal: MENU_MARGIN - TITLE_MARGIN },
  tab: { alignItems: 'center', height: 44, justifyContent: 'center' },
  fixedTab: { flex: 1 },
  inactive: { opacity: 0.4 },
  underline: { backgroundColor: iconStrokeSelected, bottom: 0, height: 1, position: 'absolute' },
}));
