import { Button, type ButtonProps } from '@offered/framework/ui-kit/Button/Button';
import { images } from '@offered/framework/ui-kit/images/images';
import type { ModalHalfScreenProps } from '@offered/framework/ui-kit/ModalHalfScreen/HalfScreenSheet';
import { ModalHalfScreen } from '@offered/framework/ui-kit/ModalHalfScreen/ModalHalfScreen';
import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { Pressable } from '@platform/controls/pressable';
import { Text } from '@platform/media/text';
import { type PropsWithChildren, useState } from 'react';
import {
  Image,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

export type ButtonSheetProps = {
  showMoreTitle?: string;
  showMoreButtonProps?: ButtonProps;
  modalTitle?: string;
  modalTitleStyle?: StyleProp<TextStyle>;
  modalContainerStyle?: StyleProp<ViewStyle>;
  modalProps?: ModalHalfScreenProps;
};

/** A button that opens a sheet with more buttons. */
export function ButtonSheet({
  children,
  modalContainerStyle,
  modalProps,
  modalTitle,
  modalTitleStyle,
  showMoreButtonProps,
  showMoreTitle,
}: PropsWithChildren<ButtonSheetProps>) {
  const [isOpen, setOpen] = useState(false);
  const closeSheet = () => setOpen(false);
  return (
    <>
      <Button
        {...showMoreButtonProps}
        onPress={() => setOpen(true)}
        style={[styles.button, showMoreButtonProps?.style]}
        title={showMoreTitle}
      />
      <ModalHalfScreen
        accessibilityLabel={modalTitle}
        onRequestClose={closeSheet}
        visible={isOpen}
        {...modalProps}
      >
        <ScrollView style={modalContainerStyle}>
          <View style={styles.header}>
            <Text accessibilityRole="header" style={[styles.title, modalTitleStyle]}>
              {modalTitle}
            </Text>
            <Pressable
              accessibilityLabel={kitI18n.string(translationKeys.tarvik.selector.close)}
              accessibilityRole="button"
              hitSlop={6}
              onPress={closeSheet}
              style={styles.close}
            >
              <Image source={images.close} style={styles.closeIcon} />
            </Pressable>
          </View>
          {children}
        </ScrollView>
      </ModalHalfScreen>
    </>
  );
}

const styles = StyleSheet.create({
  button: { margin: 5 },
  header: { alignItems: 'center', flexDirection: 'row' },
  // Leaves space for the close button.
  title: { flex: 1, fontSize: 16, paddingHorizontal: 42, paddingVertical: 22, textAlign: 'center' },
  close: { position: 'absolute', right: 5 },
  closeIcon: { height: 12, margin: 10, width: 12 },
});
