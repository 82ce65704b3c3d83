import type { PropsWithChildren } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Modal } from '@/components/ui/Modal/Modal';
import { Pressable } from '@/components/ui/Pressable/Pressable';
import { i18n, keys } from '@/i18n/i18n';
import { createStyles, useStyles } from '@/theme/styles';

type Props = PropsWithChildren<{
  isOpen: boolean;
  /**
   * Called when the shopper goes back or touches the area behind the sheet. Without it, only the sheet's own buttons
   * close it.
   */
  onClose?: () => void;
  /** The name of the area behind the sheet for a screen reader. */
  closeLabel?: string;
  style?: StyleProp<ViewStyle>;
}>;

/** A sheet at the bottom of the window, as high as its content, over the dimmed screen. */
export function Sheet({ children, closeLabel, isOpen, onClose, style }: Props) {
  const { styles } = useStyles(stylesFactory);
  return (
    <Modal animationType="fade" onRequestClose={onClose} transparent visible={isOpen}>
      <View style={styles.window}>
        {onClose ? (
          <Pressable
            accessibilityLabel={closeLabel ?? i18n.string(keys.accessibility.closeBtn)}
            accessibilityRole="button"
            activeOpacity={1}
            onPress={onClose}
            style={styles.behind}
          />
        ) : (
          <View style={styles.behind} />
        )}
        <SafeAreaView edges={BOTTOM} style={[styles.sheet, style]}>
          {children}
        </SafeAreaView>
      </View>
    </Modal>
  );
}

const BOTTOM = ['bottom'] as const;

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  window: { backgroundColor: 'rgba(0, 0, 0, 0.5)', flex: 1 },
  behind: { flex: 1, minHeight: 60 },
  sheet: { backgroundColor: systemBackgroundPrimary, flexShrink: 1 },
}));
