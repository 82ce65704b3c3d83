import { useState } from 'react';
import { View } from 'react-native';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { CTAButtonTypes } from '@/components/ui/CTAButton/types';
import { ModalHeader } from '@/components/ui/ModalHeader/ModalHeader';
import { Text } from '@/components/ui/Text/Text';
import { ModalHalfScreen } from '@/components/ui/tkcomponents/ModalHalfScreen';
import { PreviewPage, Sample } from './PreviewPage';

export default () => (
  <PreviewPage>
    <Sample name="Half the window">
      <Sheet title="Remove Address" />
    </Sample>
    <Sample name="600 points, in Japanese">
      <Sheet height={600} title="住所を削除する" />
    </Sample>
    <Sample name="From the top">
      <Sheet height={260} position="top" title="Size Chart" />
    </Sample>
  </PreviewPage>
);

function Sheet({ title, ...sheetProps }: { title: string; height?: number; position?: 'top' }) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <CTAButton handleOnPress={() => setOpen(true)} text={title} type={CTAButtonTypes.secondary} />
      <ModalHalfScreen accessibilityLabel={title} onRequestClose={close} visible={isOpen} {...sheetProps}>
        <ModalHeader onClose={close} title={title} />
        <View style={{ gap: 24, paddingHorizontal: 20 }}>
          <Text textAlign="center">
            Are you sure that you want to remove this address from your address book?
          </Text>
          <CTAButton handleOnPress={close} text="Remove" />
        </View>
      </ModalHalfScreen>
    </>
  );
}
