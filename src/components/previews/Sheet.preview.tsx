import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { ModalHeader } from '@/components/ui/ModalHeader';
import { Sheet } from '@/components/ui/Sheet';
import { Text } from '@/components/ui/Text/Text';
import { PreviewPage, Sample } from './PreviewPage';

export default () => (
  <PreviewPage>
    <Sample name="As high as its content">
      <SampleSheet title="Remove Address" />
    </Sample>
    <Sample name="Slides in, 600 points, in Japanese">
      <SampleSheet slidesIn style={{ height: 600 }} title="住所を削除する" />
    </Sample>
  </PreviewPage>
);

function SampleSheet({
  title,
  ...sheetProps
}: Pick<ComponentProps<typeof Sheet>, 'slidesIn' | 'style' | 'title'>) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <CTAButton handleOnPress={() => setOpen(true)} text={title} type="secondary" />
      <Sheet isOpen={isOpen} onClose={close} title={title} {...sheetProps}>
        <ModalHeader onClose={close} title={title} />
        <View style={{ gap: 24, padding: 20 }}>
          <Text textAlign="center">
            Are you sure that you want to remove this address from your address book?
          </Text>
          <CTAButton handleOnPress={close} text="Remove" />
        </View>
      </Sheet>
    </>
  );
}
