import { KitPage, Sample } from '@framework/ui-kit/previews/KitPage';
import { samplePicture } from '@framework/ui-kit/previews/samplePicture';
import { palette, types } from '@framework/ui-kit/style/palette';
import { Text } from '@platform/media/text';
import { View } from 'react-native';
import { ImageWithOverlay } from './ImageWithOverlay';

export default () => (
  <KitPage name="ImageWithOverlay">
    <Sample name="At the bottom left, where it lies by default">
      <Picture text="New In" />
    </Sample>
    <Sample name="In another corner, and in the middle">
      <View style={{ flexDirection: 'row', gap: 12 }}>
        <Picture position="topRight" text="セール" />
        <Picture position="center" text="Sold Out" />
      </View>
    </Sample>
  </KitPage>
);

const GROUND = '#d7dfe0';

function Picture({ position, text }: { position?: string; text: string }) {
  return (
    <ImageWithOverlay
      imageProps={{
        accessibilityLabel: 'Shirt',
        resizeMode: 'contain',
        source: samplePicture(GROUND, { height: 160, width: 160 }),
        style: { backgroundColor: GROUND, height: 160, width: '100%' },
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
