import { useBackground } from '@framework/ui-kit/previews/background';
import { ComponentPreview, Sample } from '@framework/ui-kit/previews/ComponentPreview';
import { CartItemGhost } from './CartItemGhost';

export default () => (
  <ComponentPreview name="CartItemGhost">
    <Ghost />
  </ComponentPreview>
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
