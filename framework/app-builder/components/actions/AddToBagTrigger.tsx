import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useCart } from '@framework/app-builder/integrations/cart/cartHooks';
import type { CommonProps } from '../commonProps';
import { TriggerArea } from '../TriggerArea';

type Props = CommonProps & { instanceId?: string; productId?: string; variantId?: string };

/** Puts a product into the bag. That it is there is for the bag to show. */
function BaseAddToBagTrigger({ instanceId, productId, variantId, ...area }: Props) {
  const cart = useCart().getCartInstance(instanceId);
  const add = () => {
    if (productId === undefined && variantId === undefined) return;
    cart?.addCartItem({ productId, variantId });
  };
  return <TriggerArea {...area} onPress={add} />;
}

export const AddToBagTrigger = bindComponent(BaseAddToBagTrigger, { text: ['productId', 'variantId'] });
