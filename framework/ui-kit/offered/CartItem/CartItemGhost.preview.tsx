import { useBackground } from '@framework/ui-kit/previews/background';
import { KitPage, Sample } from '@framework/ui-kit/previews/KitPage';
import { CartItemGhost } from './CartItemGhost';

export default () => (
  <KitPage name="CartItemGhost">
    <Ghost />
  </KitPage>
);

function Ghost() {
  const { line, raised } = useBackground();
  return (
    <Sample name="While the bag is on its way">
      <CartItemGhost
        contentBackgroundColor={raised}
        contentForegroundColor={line}
        style={{ marginHorizontal: 0 }}
        width={321}
      />
    </Sample>
  );
}
