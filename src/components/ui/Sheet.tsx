import { ReadAfter } from '@platform/layout/readingOrder';
import { type ComponentProps, type PropsWithChildren, useEffect, useRef, useState } from 'react';
import { Animated, type StyleProp, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Modal } from '@/components/ui/Modal';
import { Pressable } from '@/components/ui/Pressable';
import { i18n, keys } from '@/i18n/i18n';
import { createStyles, useStyles } from '@/theme/styles';

type Props = PropsWithChildren<{
  /** The sheet's name for screen readers. */
  title: string;
  isOpen: boolean;
  /**
   * Called when the shopper goes back or touches the area behind the sheet. Without it, only the sheet's own buttons
   * close it.
   */
  onClose?: () => void;
  /** The name of the area behind the sheet for screen readers. */
  closeLabel?: string;
  /** Slides the sheet up when it opens. By default it fades in. */
  slidesIn?: boolean;
  style?: StyleProp<ViewStyle>;
}>;

/** A sheet at the bottom of the window, as high as its content, over the dimmed screen. */
export function Sheet({ children, closeLabel, isOpen, onClose, slidesIn, style, title }: Props) {
  const { styles } = useStyles(stylesFactory);
  const sheet = useRef<View>(null);
  const Area = slidesIn ? SlidingArea : SafeAreaView;
  return (
    <Modal
      accessibilityLabel={title}
      animationType="fade"
      onRequestClose={onClose}
      transparent
      visible={isOpen}
    >
      <View style={styles.window}>
        {/* Screen readers read the sheet before the area that closes it. */}
        <Area edges={EDGES} importantForAccessibility="yes" ref={sheet} style={[styles.sheet, style]}>
          {children}
        </Area>
        <ReadAfter anchor={sheet} style={styles.backdrop}>
          {onClose && (
            <Pressable
              accessibilityLabel={closeLabel ?? i18n.string(keys.accessibility.closeBtn)}
              accessibilityRole="button"
              activeOpacity={1}
              onPress={onClose}
              style={styles.fill}
            />
          )}
        </ReadAfter>
      </View>
    </Modal>
  );
}

const AnimatedSafeArea = Animated.createAnimatedComponent(SafeAreaView);

/** Slides up from below the window when it mounts, which a modal's content does each time it opens. */
function SlidingArea({ style, ...props }: ComponentProps<typeof SafeAreaView>) {
  const { height } = useWindowDimensions();
  const [translateY] = useState(() => new Animated.Value(height));
  useEffect(() => {
    // With the native driver, the toolkit would look for the buttons below the window until the spring rests, and a
    // press in the first second would be lost.
    Animated.spring(translateY, { bounciness: 0, toValue: 0, useNativeDriver: false }).start();
  }, [translateY]);
  return <AnimatedSafeArea {...props} style={[style, { transform: [{ translateY }] }]} />;
}

const EDGES = ['bottom', 'left', 'right'] as const;

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  window: { backgroundColor: 'rgba(0, 0, 0, 0.5)', flex: 1, flexDirection: 'column-reverse' },
  backdrop: { flex: 1, minHeight: 60 },
  fill: { flex: 1 },
  sheet: { backgroundColor: systemBackgroundPrimary, flexShrink: 1 },
}));
