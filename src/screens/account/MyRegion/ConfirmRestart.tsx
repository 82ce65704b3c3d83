import { ScrollView, StyleSheet } from 'react-native';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { CTAButtonTypes } from '@/components/ui/CTAButton/types';
import { Sheet } from '@/components/ui/Sheet/Sheet';
import { Text } from '@/components/ui/Text/Text';
import { usePalette } from '@/components/ui/Text/usePalette';
import { i18n, keys } from '@/i18n/i18n';

type Props = {
  title?: string;
  message?: string;
  doneText?: string;
  loading: boolean;
  visible: boolean;
  onConfirm: () => void;
  onRequestClose: () => void;
};

/** Confirms before the app restarts in another region. */
export function ConfirmRestart({ loading, onConfirm, onRequestClose, visible, ...labels }: Props) {
  const { textError } = usePalette();
  const { cancel, continue: confirm, modalHeader, modalRestartMessage } = keys.id.user.region;
  const title = labels.title ?? i18n.string(modalHeader);
  return (
    <Sheet
      isOpen={visible}
      onClose={onRequestClose}
      closeLabel="Close the modal!"
      slidesIn
      style={styles.sheet}
      title={title}
    >
      {/* Scrolls on small phones with large text. */}
      <ScrollView contentContainerStyle={styles.content}>
        <Text accessibilityRole="header" textAlign="center" type="georgia-lg">
          {title}
        </Text>
        <Text color={textError} fontSize={10} style={styles.message} textAlign="center">
          {labels.message ?? i18n.string(modalRestartMessage)}
        </Text>
        <CTAButton
          handleOnPress={onConfirm}
          loading={loading}
          text={labels.doneText ?? i18n.string(confirm)}
        />
        <CTAButton
          handleOnPress={onRequestClose}
          style={styles.cancel}
          text={i18n.string(cancel)}
          type={CTAButtonTypes.secondary}
        />
      </ScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  sheet: { minHeight: '50%' },
  content: { paddingBottom: 20, paddingHorizontal: 20, paddingTop: 43 },
  message: { marginBottom: 67, marginTop: 50 },
  cancel: { marginTop: 20 },
});
