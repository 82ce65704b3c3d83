import { InViewContext } from '@framework/ui-kit/state/InViewContext';
import { OverlayTracker } from '@framework/ui-kit/state/OverlayTracker';
import { useInertUnless } from '@platform/controls/useInertUnless';
import { use } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { CloseIcon } from '@/components/ui/CloseIcon';
import { Pressable } from '@/components/ui/Pressable';
import { usePagePosition } from '@/components/ui/SwipedPages/usePagePosition';
import { Text } from '@/components/ui/Text/Text';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { BOTTOM_SHEET_GAP } from '@/core/store/zoneInfo';
import { i18n, keys } from '@/i18n/i18n';
import { createStyles, useStyles } from '@/theme/styles';
import { ThemeProvider } from '@/theme/ThemeProvider';
import { StoreFeed } from './StoreFeed';

type Props = {
  name?: string;
  storeHandle: string;
  isOpen: boolean;
  setOpen: (isOpen: boolean) => void;
};

/**
 * The sheet with a store's posts. While it is closed, only a bar with the store's name is visible, above the tab bar.
 */
export const StoreSheet = (props: Props) => (
  // Under a modal, the sheet covers nothing, since it is part of the home screen.
  <OverlayTracker isOpen={props.isOpen && use(InViewContext)}>
    <ThemeProvider themeName="light">
      <Sheet {...props} />
    </ThemeProvider>
  </OverlayTracker>
);

function Sheet({ isOpen, name, setOpen, storeHandle }: Props) {
  const { styles } = useStyles(stylesFactory);
  const { topInset } = useScreenDimensions();
  const inertProps = useInertUnless(isOpen);
  const restingPosition = isOpen ? 1 : 0;
  /** The position of the sheet: 0 when it is closed, 1 when it is open. */
  const position = usePagePosition(restingPosition);
  /** How far the sheet moves between these two positions, in points. */
  const distance = useSharedValue(0);

  const drag = Gesture.Pan()
    .activeOffsetY([-DRAG_THRESHOLD, DRAG_THRESHOLD])
    .onUpdate(({ translationY }) => {
      position.set(Math.max(0, Math.min(restingPosition - translationY / Math.max(distance.get(), 1), 1)));
    })
    .onEnd(({ velocityY }) => {
      const isFlick = Math.abs(velocityY) > MIN_FLICK_VELOCITY;
      const isOpening = isFlick ? velocityY < 0 : position.get() > 0.5;
      position.set(withTiming(isOpening ? 1 : 0));
      scheduleOnRN(setOpen, isOpening);
    });
  const dimStyle = useAnimatedStyle(() => ({ opacity: Math.min(position.get(), MAX_DIMMING) }));
  const sheetStyle = useAnimatedStyle(() => ({
    opacity: distance.get() > 0 ? 1 : 0,
    transform: [{ translateY: (1 - position.get()) * distance.get() }],
  }));
  const contentStyle = useAnimatedStyle(() => ({ opacity: position.get() }));
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    distance.set(layout.height - BOTTOM_SHEET_GAP);

  return (
    <View pointerEvents="box-none" style={styles.frame}>
      <Animated.View pointerEvents="none" style={[styles.backdrop, dimStyle]} />
      <View pointerEvents="box-none" style={[styles.sheetArea, { top: topInset + TOP_GAP }]}>
        <Animated.View onLayout={measure} style={[styles.sheet, sheetStyle]}>
          <GestureDetector gesture={drag}>
            <View>
              <StoreBar isOpen={isOpen} name={name} onPress={() => setOpen(!isOpen)} position={position} />
            </View>
          </GestureDetector>
          <Animated.View {...inertProps} style={[styles.content, contentStyle]}>
            <StoreFeed
              close={() => setOpen(false)}
              isVisible={isOpen}
              key={storeHandle}
              storeHandle={storeHandle}
            />
          </Animated.View>
        </Animated.View>
      </View>
    </View>
  );
}

const DRAG_THRESHOLD = 8;
/** The minimum speed of a flick, in points per second. */
const MIN_FLICK_VELOCITY = 400;
const MAX_DIMMING = 0.8;
/** The gap between the status bar and the open sheet. */
const TOP_GAP = 12;

const stylesFactory = createStyles(({ black, drawingBackground }) => ({
  // The closed part of the sheet must not cover the tab bar.
  frame: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: black },
  sheetArea: { bottom: 0, justifyContent: 'flex-end', left: 0, position: 'absolute', right: 0 },
  sheet: {
    backgroundColor: drawingBackground,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    boxShadow: '0 -2px 10px rgba(0, 0, 0, 0.12)',
    height: '85%',
    overflow: 'hidden',
  },
  content: { flex: 1 },
}));

type BarProps = Pick<Props, 'isOpen' | 'name'> & {
  onPress: () => void;
  /** The position of the sheet: 0 when it is closed at the bottom of the screen, 1 when it is open. */
  position: SharedValue<number>;
};

/**
 * The top of a store's sheet, which opens and closes it. While the sheet opens, a close icon replaces the store's name.
 */
function StoreBar({ isOpen, name, onPress, position }: BarProps) {
  const nameStyle = useAnimatedStyle(() => ({
    opacity: 1 - position.get(),
    transform: [{ scale: 1 - 0.05 * position.get() }],
  }));
  const closeIconStyle = useAnimatedStyle(() => ({
    opacity: position.get(),
    transform: [{ scale: 0.95 + 0.05 * position.get() }],
  }));
  return (
    <Pressable
      accessibilityLabel={isOpen ? i18n.string(keys.accessibility.closeBtn) : name}
      accessibilityRole="button"
      aria-expanded={isOpen}
      onPress={onPress}
      style={barStyles.bar}
    >
      <Animated.View style={[barStyles.name, nameStyle]}>
        <Text adjustsFontSizeToFit letterSpacing={3} numberOfLines={2} textAlign="center" type="proxima-xs">
          {name}
        </Text>
      </Animated.View>
      <Animated.View style={[barStyles.cross, closeIconStyle]}>
        <CloseIcon />
      </Animated.View>
    </Pressable>
  );
}

const barStyles = StyleSheet.create({
  bar: { alignItems: 'center', height: BOTTOM_SHEET_GAP, justifyContent: 'center' },
  name: { paddingHorizontal: 48 },
  cross: { position: 'absolute', right: 20 },
});
