import { useInertUnless } from '@platform/controls/useInertUnless';
import { type PropsWithChildren, type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  Easing,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { Pressable } from '@/components/ui/Pressable';
import { usePageSwipe } from '@/components/ui/SwipedPages/usePageSwipe';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { i18n, keys } from '@/i18n/i18n';
import { getPageOffset, wrapPosition } from './loop';

/** The state of a `Pager`, or of several that turn together. `index` is the visible page. */
export function usePager(length: number, first = 0) {
  const position = useSharedValue(first);
  const [index, setIndex] = useState(first);
  useAnimatedReaction(
    () => wrapPosition(Math.round(position.get()), length),
    (page, previous) => {
      if (page !== previous) scheduleOnRN(setIndex, page);
    },
  );
  return { index, position };
}

export type CarouselItem = { id: string | number };

export type CarouselEntry<T> = {
  item: T;
  /** Whether the item's page is the visible one. */
  isShown: boolean;
};

type Props<T> = PropsWithChildren<{
  data: readonly T[];
  height: number;
  pager: ReturnType<typeof usePager>;
  renderItem: (entry: CarouselEntry<T>) => ReactNode;
  /** How many pages are rendered on each side of the visible one; by default all. */
  renderDistance?: number;
  /** Keeps the visible page in place. */
  isLocked?: boolean;
  previousLabel?: string;
  nextLabel?: string;
  style?: StyleProp<ViewStyle>;
}>;

const ANIMATION = { duration: 320, easing: Easing.out(Easing.cubic) };

/**
 * Looped pages as wide as the screen: the first one follows the last. They turn by a swipe, or by a press on their left
 * or right edge. The children are in front of them.
 */
export function Pager<T extends CarouselItem>({
  children,
  data,
  height,
  isLocked = false,
  nextLabel = i18n.string(keys.accessibility.navigateRight),
  pager: { index: visibleIndex, position },
  previousLabel = i18n.string(keys.accessibility.navigateLeft),
  renderDistance = Number.POSITIVE_INFINITY,
  renderItem,
  style,
}: Props<T>) {
  const { screenWidth: width } = useScreenDimensions();
  const { length } = data;
  const canTurn = length > 1 && !isLocked;
  const turnTo = (page: number) => {
    'worklet';
    position.set(
      withTiming(page, ANIMATION, (isFinished) => {
        // More pages may follow the last one later.
        if (isFinished) position.set(wrapPosition(page, length));
      }),
    );
  };
  const { swipe } = usePageSwipe({ position, turnTo, width });
  const renderEdge = (side: 'left' | 'right', label: string, step: number) => (
    <Pressable
      accessibilityLabel={label}
      accessibilityRole="button"
      onPress={() => turnTo(Math.round(position.get()) + step)}
      style={[styles.edge, { [side]: 0 }]}
    />
  );
  return (
    <GestureDetector gesture={swipe.enabled(canTurn)} touchAction="pan-y">
      <View style={[{ height, width }, style]}>
        <View style={styles.window}>
          {data.map((item, index) => {
            const isShown = index === visibleIndex;
            return (
              <Page
                index={index}
                isShown={isShown}
                key={item.id}
                length={length}
                position={position}
                width={width}
              >
                {Math.abs(getPageOffset(index, visibleIndex, length)) <= renderDistance &&
                  renderItem({ isShown, item })}
              </Page>
            );
          })}
        </View>
        {canTurn && renderEdge('left', previousLabel, -1)}
        {canTurn && renderEdge('right', nextLabel, 1)}
        {children}
      </View>
    </GestureDetector>
  );
}

type PageProps = PropsWithChildren<
  Pick<ReturnType<typeof usePager>, 'position'> & {
    index: number;
    isShown: boolean;
    length: number;
    width: number;
  }
>;

function Page({ children, index, isShown, length, position, width }: PageProps) {
  const style = useAnimatedStyle(() => ({
    transform: [{ translateX: width * getPageOffset(index, position.get(), length) }],
  }));
  return (
    <Animated.View {...useInertUnless(isShown)} style={[StyleSheet.absoluteFill, style]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  edge: { bottom: 0, position: 'absolute', top: 0, width: 48 },
  window: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
});
