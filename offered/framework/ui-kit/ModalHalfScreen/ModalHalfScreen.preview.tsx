import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { types } from '@framework/ui-kit/style/palette';
import { Button } from '@offered/framework/ui-kit/Button/Button';
import { Text } from '@platform/media/text';
import { useState } from 'react';
import { View } from 'react-native';
import { ModalHalfScreen } from './ModalHalfScreen';

export default () => (
  <ComponentPreview name="ModalHalfScreen">
    <Sample name="From the bottom, half the window high">
      <Sheet title="Remove Address" />
    </Sample>
    <Sample name="In the middle">
      <Sheet height={260} position="center" title="住所を削除する" />
    </Sample>
    <Sample name="From the top">
      <Sheet height={260} position="top" title="Size Chart" />
    </Sample>
  </ComponentPreview>
);

function Sheet({ title, ...sheetProps }: { title: string; height?: number; position?: 'top' | 'center' }) {
  const { palette } = useBackground();
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <Button light onPress={() => setOpen(true)} palette={palette} title={title} />
      <ModalHalfScreen onRequestClose={close} visible={isOpen} {...sheetProps}>
        <View style={{ gap: 24, padding: 20 }}>
          <Text style={types.regular}>{title}</Text>
          <Button onPress={close} title="Done" />
        </View>
      </ModalHalfScreen>
    </>
  );
}
