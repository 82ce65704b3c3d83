import { useGround } from '@framework/ui-kit/pieces/ground';
import { KitPage, Piece } from '@framework/ui-kit/pieces/KitPage';
import { CartItemGhost } from './CartItemGhost';

export default () => (
  <KitPage name="CartItemGhost">
    <Ghost />
  </KitPage>
);

function Ghost() {
  const { line, raised } = useGround();
  return (
    <Piece name="While the bag is on its way">
      <CartItemGhost
        contentBackgroundColor={raised}
        contentForegroundColor={line}
        style={{ marginHorizontal: 0 }}
        width={321}
      />
    </Piece>
  );
}
