import { useGround } from '@framework/ui-kit/pieces/ground';
import { KitPage, Piece } from '@framework/ui-kit/pieces/KitPage';
import { PageIndicator } from './PageIndicator';

export default () => (
  <KitPage name="PageIndicator">
    <Indicators />
  </KitPage>
);

function Indicators() {
  const { ink, line } = useGround();
  const look = { dotActiveStyle: { backgroundColor: ink }, dotStyle: { backgroundColor: line } };
  return (
    <>
      <Piece name="The second of four pages">
        <PageIndicator currentIndex={1} itemsCount={4} {...look} />
      </Piece>
      <Piece name="More than a line holds">
        <PageIndicator currentIndex={12} itemsCount={18} {...look} />
      </Piece>
    </>
  );
}
