import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useCart } from '@framework/app-builder/integrations/cart/cartHooks';
import { useRef, useState } from 'react';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';

type Props = CommonProps & { instanceId?: string; productId?: string; variantId?: string };

/** A second tap on the trigger within this time counts as part of the first. */
const ONE_PRESS_MS = 500;

/**
 * Puts a product into the bag, and ignores further presses until it is there. The bag shows the outcome, not this
 * trigger.
 */
function BaseAddToBagTrigger({ instanceId, productId, variantId, ...area }: Props) {
  const cart = useCart().getCartInstance(instanceId);
  const [isAdding, setAdding] = useState(false);
  const pressedAt = useRef(Number.NEGATIVE_INFINITY);
  if (isAdding && !cart?.cart.status.startsWith('loading')) setAdding(false);
  const add = () => {
    const now = performance.now();
    if (isAdding || now - pressedAt.current < ONE_PRESS_MS) return;
    if (productId === undefined && variantId === undefined) return;
    pressedAt.current = now;
    cart?.addCartItem({ productId, variantId });
    setAdding(true);
  };
  return <TriggerArea {...area} onPress={add} />;
}

export const AddToBagTrigger = bindComponent(BaseAddToBagTrigger, { text: ['productId', 'variantId'] });
