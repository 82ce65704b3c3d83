import { useGround } from '@framework/ui-kit/pieces/ground';
import { KitPage, Piece } from '@framework/ui-kit/pieces/KitPage';
import { ReviewIndicator } from './ReviewIndicator';

export default () => (
  <KitPage name="ReviewIndicator">
    <Ratings />
  </KitPage>
);

function Ratings() {
  const { ink, line, palette } = useGround();
  const look = { emptyColor: line, itemColor: ink };
  return (
    <>
      <Piece name="0, 2.5, 3.2 and 5">
        {[0, 2.5, 3.2, 5].map((value) => (
          <ReviewIndicator key={value} value={value} {...look} />
        ))}
      </Piece>
      <Piece name="Outlined where empty">
        <ReviewIndicator emptyStar itemColor={ink} emptyColor={ink} value={3.5} />
      </Piece>
      <Piece name="Of ten, smaller; and larger, in another colour">
        <ReviewIndicator base={10} itemSize={14} value={7.5} {...look} />
        <ReviewIndicator {...look} itemColor={palette.accent} itemSize={32} value={3.5} />
      </Piece>
    </>
  );
}
