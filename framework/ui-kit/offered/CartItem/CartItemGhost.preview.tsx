import { useBackground } from '@framework/ui-kit/previews/background';
import { KitPage, Sample } from '@framework/ui-kit/previews/KitPage';
import { CartItemGhost } from './CartItemGhost';

export default () => (
  <KitPage name="CartItemGhost">
    <Ghost />
  </KitPage>
);

function Ghost() {
  const { borderColor, surfaceColor } = useBackground();
  return (
    <Sample name="While the bag loads">
      <CartItemGhost
        contentBackgroundColor={surfaceColor}
        contentForegroundColor={borderColor}
        style={{ marginHorizontal: 0 }}
        width={321}
      />
    </Sample>
  );
}
