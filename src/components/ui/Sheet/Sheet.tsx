import { ReadAfter } from '@platform/layout/readingOrder';
import { type PropsWithChildren, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Modal } from '@/components/ui/Modal/Modal';
import { Pressable } from '@/components/ui/Pressable/Pressable';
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
  style?: StyleProp<ViewStyle>;
}>;

/** A sheet at the bottom of the window, as high as its content, over the dimmed screen. */
export function Sheet({ children, closeLabel, isOpen, onClose, style, title }: Props) {
  const { styles } = useStyles(stylesFactory);
  const sheet = useRef<View>(null);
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
        <SafeAreaView edges={EDGES} importantForAccessibility="yes" ref={sheet} style={[styles.sheet, style]}>
          {children}
        </SafeAreaView>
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

const EDGES = ['bottom', 'left', 'right'] as const;

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  window: { backgroundColor: 'rgba(0, 0, 0, 0.5)', flex: 1, flexDirection: 'column-reverse' },
  backdrop: { flex: 1, minHeight: 60 },
  fill: { flex: 1 },
  sheet: { backgroundColor: systemBackgroundPrimary, flexShrink: 1 },
}));
