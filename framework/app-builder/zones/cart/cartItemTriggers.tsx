import type { CommonProps } from '@framework/app-builder/components/commonProps';
import { TriggerArea } from '@framework/app-builder/components/TriggerArea';
import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useInstance } from '@framework/app-builder/store/hooks';

/** The props of a trigger that changes a line of the cart. */
type ItemProps = CommonProps & {
  instanceId?: string;
  /** The id of the cart's line, not of the product. */
  productId?: string;
};
type QuantityProps = ItemProps & { quantity?: number };

/** Returns whether a line is being removed, by its pending quantity. Further presses on it do nothing. */
const isBeingRemoved = (pending = 1) => pending < 1;

/** A trigger that changes the quantity of a line in the cart. The shop decides what a quantity below one means. */
function QuantityTrigger({
  instanceId,
  productId: id = '',
  quantity = 0,
  delta,
  ...area
}: QuantityProps & { delta: number }) {
  const cart = useInstance('cart', instanceId);
  const change = () => {
    // Quick taps add up: each one starts from the last requested quantity, regardless of the trigger.
    const pending = cart?.getPendingQuantity(id);
    if (!isBeingRemoved(pending)) cart?.updateCartItem({ id, quantity: (pending ?? quantity) + delta });
  };
  return <TriggerArea {...area} onPress={change} />;
}

const BaseDecrementCartItemQuantityTrigger = (props: QuantityProps) => (
  <QuantityTrigger {...props} delta={-1} />
);

const BaseIncrementCartItemQuantityTrigger = (props: QuantityProps) => (
  <QuantityTrigger {...props} delta={1} />
);

function BaseRemoveCartItemTrigger({ instanceId, productId: id = '', ...area }: ItemProps) {
  const cart = useInstance('cart', instanceId);
  const remove = () => {
    if (!isBeingRemoved(cart?.getPendingQuantity(id))) cart?.removeCartItem({ id });
  };
  return <TriggerArea {...area} onPress={remove} />;
}

const lineBindings = { productId: 'text', quantity: 'number' } as const;

export const DecrementCartItemQuantityTrigger = bindComponent(
  BaseDecrementCartItemQuantityTrigger,
  lineBindings,
);
export const IncrementCartItemQuantityTrigger = bindComponent(
  BaseIncrementCartItemQuantityTrigger,
  lineBindings,
);
export const RemoveCartItemTrigger = bindComponent(BaseRemoveCartItemTrigger, { productId: 'text' });
