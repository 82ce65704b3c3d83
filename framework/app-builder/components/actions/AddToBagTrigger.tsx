import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import type { CartAddition } from '@framework/app-builder/integrations/cart/CartImplementation';
import { useInstance } from '@framework/app-builder/store/hooks';
import type { CommonProps } from '../commonProps';
import { TriggerArea, useDoubleTapGuard } from '../TriggerArea';

type Props = CommonProps & Pick<CartAddition, 'productId' | 'variantId'> & { instanceId?: string };

/**
 * Returns a function that adds a product to the bag. It ignores further presses for the same one until it is added, and
 * the second tap of a double tap, by which time it may already have been added. The bag shows the outcome, not the
 * trigger.
 */
export function useAddToBag(instanceId?: string): (item: CartAddition) => void {
  const cart = useInstance('cart', instanceId);
  const isNewPress = useDoubleTapGuard();
  return (item) => {
    if (item.productId === undefined && item.variantId === undefined) return;
    if (!cart?.isAdding(item) && isNewPress(item)) cart?.addCartItem(item);
  };
}

function BaseAddToBagTrigger({ instanceId, productId, variantId, ...area }: Props) {
  const add = useAddToBag(instanceId);
  return <TriggerArea {...area} onPress={() => add({ productId, variantId })} />;
}

export const AddToBagTrigger = bindComponent(BaseAddToBagTrigger, { productId: 'text', variantId: 'text' });
