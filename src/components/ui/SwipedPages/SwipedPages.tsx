import { InViewContext } from '@framework/ui-kit/state/InViewContext';
import { useInertUnless } from '@platform/controls/useInertUnless';
import {
  createContext,
  type PropsWithChildren,
  type ReactNode,
  use,
  useDeferredValue,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { PAGE_ANIMATION_MS } from './usePagePosition';
import { usePageSwipe } from './usePageSwipe';

/** Whether the surrounding swiped page has been visible. Images load only after that. */
export const WasVisitedContext = createContext(true);

type Props<T> = {
  pages: readonly T[];
  index: number;
  onIndexChange: (index: number) => void;
  /** From `usePagePosition`. Share it with views that move with the pages. */
  position: SharedValue<number>;
  renderPage: (page: T, isShown: boolean) => ReactNode;
};

/** Pages as wide as the screen, which are swiped sideways. The visible one renders first, then the others. */
export function SwipedPages<T>({ index, onIndexChange, pages, position, renderPage }: Props<T>) {
  const { screenWidth: width } = useScreenDimensions();
  const isReady = useDeferredValue(true, false);
  const turnTo = (page: number) => {
    'worklet';
    position.set(
      withTiming(page, { duration: PAGE_ANIMATION_MS }, (isFinished) => {
        // Called after the animation, which rendering the new page would slow down.
        if (isFinished && page !== index) scheduleOnRN(onIndexChange, page);
      }),
    );
  };
  const last = pages.length - 1;
  const { startPosition, swipe } = usePageSwipe({ hasHorizontalLists: true, last, position, turnTo, width });
  const rowStyle = useAnimatedStyle(() => ({ transform: [{ translateX: -position.get() * width }] }));

  return (
    <GestureDetector gesture={swipe} touchAction="pan-y">
      {/* As wide as all pages together, since touches outside of the row, on later pages, would not move it. */}
      <Animated.View style={[styles.row, { width: width * pages.length }, rowStyle]}>
        {pages.map((page, pageIndex) => {
          const isShown = pageIndex === index;
          return (
            <Page
              isShown={isShown}
              // biome-ignore lint/suspicious/noArrayIndexKey: a page's index is its identity.
              key={pageIndex}
              pageIndex={pageIndex}
              position={position}
              startPosition={startPosition}
            >
              {(isReady || isShown) && renderPage(page, isShown)}
            </Page>
          );
        })}
      </Animated.View>
    </GestureDetector>
  );
}

type PageProps = PropsWithChildren<{
  isShown: boolean;
  pageIndex: number;
  position: SharedValue<number>;
  /** Undefined while no finger moves the pages. */
  startPosition: SharedValue<number | undefined>;
}>;

function Page({ children, isShown, pageIndex, position, startPosition }: PageProps) {
  const { screenWidth: width } = useScreenDimensions();
  const isInView = use(InViewContext);
  const accessibilityProps = useInertUnless(isShown);
  const [wasVisited, setVisited] = useState(isShown);
  if (isShown && !wasVisited) setVisited(true);
  useAnimatedReaction(
    () => startPosition.get() !== undefined && Math.abs(position.get() - pageIndex) < 1,
    (isEntering, wasEntering) => {
      // Called in each frame of a movement.
      if (isEntering && !wasEntering) scheduleOnRN(setVisited, true);
    },
  );
  return (
    <View {...accessibilityProps} style={{ width }}>
      <InViewContext value={isInView && isShown}>
        <WasVisitedContext value={wasVisited}>{children}</WasVisitedContext>
      </InViewContext>
    </View>
  );
}

const styles = StyleSheet.create({ row: { flex: 1, flexDirection: 'row' } });
