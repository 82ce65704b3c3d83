import { Modal } from '@framework/ui-kit/Modal';
import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import type { PropsWithChildren, ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { style as styles } from './styles';

export type SelectorDialogProps = {
  title?: string;
  titleAccessibilityLabel?: string;
  renderCloseButton?: (close: () => void) => ReactNode;
  modalHeaderStyle?: StyleProp<ViewStyle>;
  modalHeaderTextStyle?: StyleProp<TextStyle>;
};

type Props = PropsWithChildren<SelectorDialogProps> & { onClose: () => void; visible: boolean };

const labelKeys = translationKeys.tarvik.selector;

/** A dialog in the middle of the dimmed screen. A press outside does not close it. */
export function SelectorDialog({
  children,
  onClose,
  renderCloseButton,
  title = kitI18n.string(labelKeys.select),
  titleAccessibilityLabel = title,
  visible,
  ...rest
}: Props) {
  return (
    <Modal
      accessibilityLabel={titleAccessibilityLabel}
      animationType="fade"
      onRequestClose={onClose}
      transparent
      visible={visible}
    >
      <View style={styles.modalContainer}>
        <View style={[styles.modalHeader, rest.modalHeaderStyle]}>
          <Text
            accessibilityLabel={titleAccessibilityLabel}
            accessibilityRole="header"
            style={[styles.modalHeaderText, rest.modalHeaderTextStyle]}
          >
            {title}
          </Text>
          {renderCloseButton ? (
            renderCloseButton(onClose)
          ) : (
            <Pressable
              accessibilityLabel={kitI18n.string(labelKeys.close)}
              accessibilityRole="button"
              hitSlop={5}
              onPress={onClose}
              style={styles.closeButton}
            >
              <Text style={styles.closeButtonText}>×</Text>
            </Pressable>
          )}
        </View>
        {children}
      </View>
    </Modal>
  );
}
