import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { sampleImage } from '@framework/ui-kit/previews/sampleImage';
import { ZoomCarousel } from './ZoomCarousel';

export default () => (
  <ComponentPreview name="ZoomCarousel">
    <Galleries />
  </ComponentPreview>
);

const images = ['#d7dfe0', '#e0d7d9', '#dcdccb', '#cdd8cf'].map((background) => ({
  src: sampleImage(background, { height: 300 }),
}));

function Galleries() {
  const { palette } = useBackground();
  // The dots are also rendered in the zoom, whose background is always white.
  const sharedProps = { dotActiveStyle: { backgroundColor: palette.primary }, images };
  return (
    <>
      <Sample name="Opens an image in full screen by a pinch or the button">
        <ZoomCarousel showThumbnails {...sharedProps} />
      </Sample>
      <Sample name="With the edges of its neighbors, and arrows">
        <ZoomCarousel centerMode gapSize={10} peekSize={20} showArrow {...sharedProps} />
      </Sample>
    </>
  );
}
