import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useCart } from '@framework/app-builder/integrations/cart/cartHooks';
import { useRef, useState } from 'react';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';

type Item = { productId?: string; quantity?: number; variantId?: string };
type Props = CommonProps & Pick<Item, 'productId' | 'variantId'> & { instanceId?: string };

/** A second tap on the trigger within this time counts as part of the first. */
const ONE_PRESS_MS = 500;

/**
 * Puts a product into the bag, and ignores further presses until it is there. The bag shows the outcome, not the
 * trigger.
 */
export function useAddToBag(instanceId?: string): (item: Item) => void {
  const cart = useCart().getCartInstance(instanceId);
  const [isAdding, setAdding] = useState(false);
  const pressedAt = useRef(Number.NEGATIVE_INFINITY);
  if (isAdding && !cart?.cart.status.startsWith('loading')) setAdding(false);
  return (item) => {
    const now = performance.now();
    if (isAdding || now - pressedAt.current < ONE_PRESS_MS) return;
    if (item.productId === undefined && item.variantId === undefined) return;
    pressedAt.current = now;
    cart?.addCartItem(item);
    setAdding(true);
  };
}

function BaseAddToBagTrigger({ instanceId, productId, variantId, ...area }: Props) {
  const add = useAddToBag(instanceId);
  return <TriggerArea {...area} onPress={() => add({ productId, variantId })} />;
}

export const AddToBagTrigger = bindComponent(BaseAddToBagTrigger, { text: ['productId', 'variantId'] });
