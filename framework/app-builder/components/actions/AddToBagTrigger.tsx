import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useCart } from '@framework/app-builder/integrations/cart/cartHooks';
import { useState } from 'react';
import type { CommonProps } from '../commonProps';
import { TriggerArea, useNewPress } from '../TriggerArea';

type Item = { productId?: string; quantity?: number; variantId?: string };
type Props = CommonProps & Pick<Item, 'productId' | 'variantId'> & { instanceId?: string };

/**
 * Puts a product into the bag, and ignores further presses until it is there. The bag shows the outcome, not the
 * trigger.
 */
export function useAddToBag(instanceId?: string): (item: Item) => void {
  const cart = useCart().getCartInstance(instanceId);
  const [isAdding, setAdding] = useState(false);
  const isNewPress = useNewPress();
  if (isAdding && !cart?.cart.status.startsWith('loading')) setAdding(false);
  return (item) => {
    if (item.productId === undefined && item.variantId === undefined) return;
    if (isAdding || !isNewPress()) return;
    cart?.addCartItem(item);
    setAdding(true);
  };
}

function BaseAddToBagTrigger({ instanceId, productId, variantId, ...area }: Props) {
  const add = useAddToBag(instanceId);
  return <TriggerArea {...area} onPress={() => add({ productId, variantId })} />;
}

export const AddToBagTrigger = bindComponent(BaseAddToBagTrigger, { text: ['productId', 'variantId'] });
