/*
 * Previews the carousel in two forms that share their images and the colour of the active dot: one
 * with thumbnails, the other centred with gaps and arrows. `Galleries` reads the palette while it
 * renders inside `KitPage`.
 */
import { useBackground } from '@framework/ui-kit/previews/background';
import { KitPage, Sample } from '@framework/ui-kit/previews/KitPage';
import { sampleImage } from '@framework/ui-kit/previews/sampleImage';
import { ZoomCarousel } from './ZoomCarousel';

export default () => (
  <KitPage name="ZoomCarousel">
    <Galleries />
  </KitPage>
);

/**
 * Built outside the component, so a new render passes on the same four records instead of making
 * new ones.
 */
const images = ['#d7dfe0', '#e0d7d9', '#dcdccb', '#cdd8cf'].map((background) => ({
  src: sampleImage(background, { height: 300 }),
}));

function Galleries() {
  const { palette } = useBackground();
  // The dots are also rendered in the zoom, whose background is always white.
  const look = { dotActiveStyle: { backgroundColor: palette.primary }, images };
  return (
    <>
      <Sample name="Two fingers or the button open a picture over the whole screen">
        <ZoomCarousel showThumbnails {...look} />
      </Sample>
      <Sample name="With the edges of its neighbours, and arrows">
        <ZoomCarousel centerMode gapSize={10} peekSize={20} showArrow {...look} />
      </Sample>
    </>
  );
}
