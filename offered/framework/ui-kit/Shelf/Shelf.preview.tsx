import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { sampleImage } from '@framework/ui-kit/previews/sampleImage';
import { types } from '@framework/ui-kit/style/palette';
import {
  ContentManagementSystemEnvironment,
  ContentManagementSystemProvider,
} from '@offered/framework/ui-kit/content-slots';
import { Text } from '@platform/media/text';
import { Shelf } from './Shelf';

/** Returns two banners for the top slot and one for the bottom slot. */
class SampleProvider extends ContentManagementSystemProvider {
  contentForSlot = async (_group: string, slot: string) => {
    const backgrounds = slot === 'Banner-Top' ? ['#b9c7b4', '#d9c5b2'] : ['#b4bfc9'];
    return {
      instances: backgrounds.map((background) => {
        const { uri: path, ...size } = sampleImage(background, { height: 200, width: 600 });
        return { Image: { path, ...size }, Link: 'https://example.com', Title: 'Shirts' };
      }),
    };
  };
  contentForGroup = async () => undefined;
  identifiersForSlot = async () => null;
}

const provider = new SampleProvider({ environment: ContentManagementSystemEnvironment.NONE, propertyId: 1 });

export default () => (
  <ComponentPreview name="Shelf">
    <Shirts />
  </ComponentPreview>
);

function Shirts() {
  const { textColor, borderColor } = useBackground();
  return (
    <Sample name="A text between banners">
      <Shelf
        group="Home"
        provider={provider}
        topCarouselProps={{
          dotActiveStyle: { backgroundColor: textColor },
          dotStyle: { backgroundColor: borderColor },
        }}
      >
        <Text style={[types.regular, { color: textColor, paddingVertical: 16 }]}>New shirts every week</Text>
      </Shelf>
    </Sample>
  );
}
