import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { TriggerArea } from '@framework/app-builder/components/TriggerArea';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useCart } from '@framework/app-builder/integrations/cart/cartHooks';

type ItemProps = CommonProps & {
  instanceId?: string;
  /** Of the cart's line. */
  productId?: string;
};
type QuantityProps = ItemProps & { quantity?: number };

type Cart = ReturnType<ReturnType<typeof useCart>['getCartInstance']>;

/** A line that is on its way out is gone for the shopper, as in the app's own bag. */
const isLeaving = (cart: Cart, id: string) => (cart?.getAskedQuantity(id) ?? 1) < 1;

/** What less than one means is for the shop to say. */
function QuantityStep({
  instanceId,
  productId: id = '',
  quantity = 0,
  step,
  ...area
}: QuantityProps & { step: number }) {
  const cart = useCart().getCartInstance(instanceId);
  const change = () => {
    if (isLeaving(cart, id)) return;
    // The next of some quick taps goes on from what the last one asked for, on whichever button that was.
    cart?.updateCartItem({ id, quantity: (cart.getAskedQuantity(id) ?? quantity) + step });
  };
  return <TriggerArea {...area} onPress={change} />;
}

export const BaseDecrementCartItemQuantityTrigger = (props: QuantityProps) => (
  <QuantityStep {...props} step={-1} />
);

export const BaseIncrementCartItemQuantityTrigger = (props: QuantityProps) => (
  <QuantityStep {...props} step={1} />
);

export function BaseRemoveCartItemTrigger({ instanceId, productId: id = '', ...area }: ItemProps) {
  const cart = useCart().getCartInstance(instanceId);
  const remove = () => {
    if (!isLeaving(cart, id)) cart?.removeCartItem({ id });
  };
  return <TriggerArea {...area} onPress={remove} />;
}

const line = { text: ['productId'], number: ['quantity'] } as const;

export const DecrementCartItemQuantityTrigger = bindComponent(BaseDecrementCartItemQuantityTrigger, line);
export const IncrementCartItemQuantityTrigger = bindComponent(BaseIncrementCartItemQuantityTrigger, line);
export const RemoveCartItemTrigger = bindComponent(BaseRemoveCartItemTrigger, { text: ['productId'] });
