/*
 * Shows two carousels with the same four pictures and the same dot colour, one with thumbnails and
 * one with gaps, peeking neighbours and arrows. `Galleries` is a child of `KitPage`, so its hook
 * runs inside the page.
 */
import { useGround } from '@framework/ui-kit/pieces/ground';
import { KitPage, Piece } from '@framework/ui-kit/pieces/KitPage';
import { samplePicture } from '@framework/ui-kit/pieces/samplePicture';
import { ZoomCarousel } from './ZoomCarousel';

export default () => (
  <KitPage name="ZoomCarousel">
    <Galleries />
  </KitPage>
);

/**
 * Made once when the module loads, so both carousels get the same records at each render.
 */
const images = ['#d7dfe0', '#e0d7d9', '#dcdccb', '#cdd8cf'].map((ground) => ({
  src: samplePicture(ground, { height: 300 }),
}));

function Galleries() {
  const { palette } = useGround();
  // The dots are also drawn in the zoom, whose background is always white.
  const look = { dotActiveStyle: { backgroundColor: palette.primary }, images };
  return (
    <>
      <Piece name="Two fingers or the button open a picture over the whole screen">
        <ZoomCarousel showThumbnails {...look} />
      </Piece>
      <Piece name="With the edges of its neighbours, and arrows">
        <ZoomCarousel centerMode gapSize={10} peekSize={20} showArrow {...look} />
      </Piece>
    </>
  );
}
