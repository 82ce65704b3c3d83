import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { SlideInDown } from 'react-native-reanimated';
import { Sheet } from '@/components/ui/Sheet';

type Props = PropsWithChildren<{
  title: string;
  visible: boolean;
  /** Closes the sheet. Without it, only the sheet's own buttons can close it. */
  onRequestClose?: () => void;
  slideContentFromBottom?: boolean;
}>;

/** A sheet with round corners that slides up over the dimmed screen. */
export function BottomSheetModal({
  children,
  onRequestClose,
  slideContentFromBottom,
  title,
  visible,
}: Props) {
  return (
    <Sheet isOpen={visible} onClose={onRequestClose} style={styles.sheet} title={title}>
      <Animated.View entering={slideContentFromBottom ? SlideInDown.duration(500) : undefined}>
        <View style={styles.content}>{children}</View>
      </Animated.View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 18, borderTopRightRadius: 18, overflow: 'hidden' },
  content: { paddingHorizontal: 20, paddingTop: 20 },
});
