import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { sampleImage } from '@framework/ui-kit/previews/sampleImage';
import { palette, types } from '@framework/ui-kit/style/palette';
import { Text } from '@platform/media/text';
import { View } from 'react-native';
import { ImageWithOverlay } from './ImageWithOverlay';

export default () => (
  <ComponentPreview name="ImageWithOverlay">
    <Sample name="At the bottom left (default)">
      <Image text="New In" />
    </Sample>
    <Sample name="In another corner, and in the middle">
      <View style={{ flexDirection: 'row', gap: 12 }}>
        <Image position="topRight" text="セール" />
        <Image position="center" text="Sold Out" />
      </View>
    </Sample>
  </ComponentPreview>
);

const BACKGROUND = '#d7dfe0';

function Image({ position, text }: { position?: string; text: string }) {
  return (
    <ImageWithOverlay
      imageProps={{
        accessibilityLabel: 'Shirt',
        resizeMode: 'contain',
        source: sampleImage(BACKGROUND, { height: 160, width: 160 }),
        style: { backgroundColor: BACKGROUND, height: 160, width: '100%' },
      }}
      overlay={
        <Text
          style={[
            types.caption,
            {
              backgroundColor: palette.secondary,
              color: palette.onSecondary,
              paddingHorizontal: 8,
              paddingVertical: 4,
            },
          ]}
        >
          {text}
        </Text>
      }
      overlayPosition={position}
      style={{ flexGrow: 1, flexShrink: 1, maxWidth: 240 }}
    />
  );
}
