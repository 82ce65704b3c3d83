import { sampleImage } from '@framework/ui-kit/previews/sampleImage';
import { ZoomCarousel } from '@offered/framework/ui-kit/ZoomCarousel/ZoomCarousel';
import { Text } from '@platform/media/text';
import { ScrollView } from 'react-native';

const images = ['#d7dfe0', '#e0d7d9', '#dcdccb'].map((background) => ({
  src: sampleImage(background, { height: 390 }),
}));

/** The page for `zoom.spec.ts`, with a carousel and the number of its visible image. */
export default function ZoomGallery() {
  return (
    <ScrollView>
      <Text>Coats</Text>
      <ZoomCarousel
        images={images}
        peekSize={30}
        renderPageIndicator={(index, count) => (
          <Text>
            {index + 1} of {count}
          </Text>
        )}
        showArrow
        showThumbnails
      />
    </ScrollView>
  );
}
