import { ZoomCarousel } from '@framework/ui-kit/offered/ZoomCarousel/ZoomCarousel';
import { samplePicture } from '@framework/ui-kit/previews/samplePicture';
import { ScrollView, Text } from 'react-native';

const images = ['#d7dfe0', '#e0d7d9', '#dcdccb'].map((ground) => ({
  src: samplePicture(ground, { height: 390 }),
}));

/** The page for `zoom.spec.ts`, with carousels and texts that name the visible picture. */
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
