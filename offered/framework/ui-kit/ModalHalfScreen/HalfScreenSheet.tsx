import { Pressable } from '@platform/controls/pressable';
import { ReadAfter } from '@platform/layout/readingOrder';
import { type ComponentType, type PropsWithChildren, use, useRef } from 'react';
import {
  type AccessibilityRole,
  Animated,
  type ModalProps,
  StatusBar,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useSheetHeight } from './useSheetHeight';
import { useSlide } from './useSlide';

/** The position of the sheet on the screen. The sheet slides in from there. */
export enum ModalHalfScreenPosition {
  Top = 'top',
  Center = 'center',
  Bottom = 'bottom',
}

export type ModalHalfScreenProps = PropsWithChildren<{
  /** The sheet's label for screen readers. */
  accessibilityLabel?: string;
  visible?: boolean;
  /** Called when the shopper presses outside the sheet or goes back. The caller must then close the sheet. */
  onRequestClose?: () => void;
  /** Defaults to half the window's height. */
  height?: number;
  position?: `${ModalHalfScreenPosition}`;
  backgroundAccessibilityLabel?: string;
  backgroundAccessibilityTraits?: AccessibilityRole;
}>;

type SheetModalProps = Pick<ModalProps, 'animationType' | 'children' | 'transparent' | 'visible'> & {
  accessibilityLabel: string | undefined;
  onRequestClose?: () => void;
};

type Props = ModalHalfScreenProps & {
  contentContainerStyle?: StyleProp<ViewStyle>;
  ModalComponent: ComponentType<SheetModalProps>;
};

/** Returns the sheet's position on the screen, and its offsets while hidden and while visible. */
function getSheetPosition(position: Props['position'], height: number) {
  if (position === 'top')
    return { positionStyle: { top: StatusBar.currentHeight ?? 0 }, translateRange: [-height, 0] };
  if (position === 'center') return { positionStyle: { top: height / 2 }, translateRange: [-height, 0] };
  return { positionStyle: { bottom: -height }, translateRange: [0, -height] };
}

/** A sheet that slides in over the dimmed screen. */
export function HalfScreenSheet({
  accessibilityLabel,
  backgroundAccessibilityLabel = 'Close the modal!',
  backgroundAccessibilityTraits = 'button',
  children,
  contentContainerStyle,
  height: customHeight,
  onRequestClose,
  position,
  visible = false,
  ModalComponent,
}: Props) {
  const { isOpen, contentOffset } = useSlide(visible);
  const sheet = useRef<View>(null);
  const height = useSheetHeight(customHeight);
  const { left: paddingLeft, right: paddingRight } = use(SafeAreaInsetsContext) ?? {};
  const { positionStyle, translateRange } = getSheetPosition(position, height);
  const translateY = contentOffset.interpolate({ inputRange: [0, 1], outputRange: translateRange });
  return (
    <ModalComponent
      accessibilityLabel={accessibilityLabel}
      animationType="fade"
      onRequestClose={onRequestClose}
      transparent
      visible={isOpen}
    >
      {/* Screen readers reach the sheet before its backdrop. */}
      <Animated.View
        importantForAccessibility="yes"
        // A closing sheet ignores presses.
        pointerEvents={visible ? 'auto' : 'none'}
        ref={sheet}
        style={[
          styles.animatedContent,
          { height, paddingLeft, paddingRight, transform: [{ translateY }] },
          positionStyle,
          contentContainerStyle,
        ]}
      >
        {children}
        {(position ?? 'bottom') === 'bottom' && <SystemBarSpacer />}
      </Animated.View>
      <ReadAfter anchor={sheet} style={StyleSheet.absoluteFill}>
        <Pressable
          accessibilityLabel={backgroundAccessibilityLabel}
          accessibilityRole={backgroundAccessibilityTraits}
          activeOpacity={1}
          onPress={() => visible && onRequestClose?.()}
          style={[StyleSheet.absoluteFill, styles.backdrop]}
        />
      </ReadAfter>
    </ModalComponent>
  );
}

/** Keeps a sheet's content above the system's navigation bar. */
const SystemBarSpacer = () => <View style={{ height: use(SafeAreaInsetsContext)?.bottom ?? 0 }} />;

const styles = StyleSheet.create({
  backdrop: { backgroundColor: 'rgba(0,0,0,0.5)' },
  // The top of a sheet higher than the window would be invisible.
  animatedContent: {
    backgroundColor: 'white',
    maxHeight: '100%',
    position: 'absolute',
    width: '100%',
    zIndex: 1,
  },
});
