import type { PropsWithChildren } from 'react';
import { AnchorView } from '../components/AnchorView';
import type { CommonProps } from '../components/commonProps';
import { TriggerArea } from '../components/TriggerArea';
import { bindComponent } from '../dql/binding/bindComponent';
import { type Cart, useCartState } from '../integrations/createCartInstance';
import type { AsyncState } from '../store/asyncState';
import { useInstance } from '../store/pageStore';
import { emptyArray, ZoneContent } from './shared/ZoneContent';

// The tags by which expressions find the cart. The second one is always "success", since the value itself contains the
// state.
const TAGS = ['CartZone', 'success'];

/** Removes the cart's id and checkout URL, with which anybody could request the buyer's data from the shop. */
const hideBuyer = ({ payload, ...cart }: AsyncState<Cart>) => ({
  ...cart,
  payload: payload && { ...payload, id: undefined, webviewCheckoutUrl: undefined },
});

/** Provides the cart. Repeaters inside render its lines. */
export function CartProvider({ children, instanceId }: PropsWithChildren<{ instanceId?: string }>) {
  const instance = useInstance('cart', instanceId);
  const cart = useCartState(instance);
  const { payload, status } = cart;
  const isLoaded = instance?.cart.getState().status === 'success';
  const items = payload?.items ?? emptyArray;
  const totalItemQuantity = items.reduce((total, { quantity }) => total + quantity, 0);
  return (
    <ZoneContent
      items={items}
      // A refused change leaves the bag unchanged, so its contents stay visible next to the reason.
      status={status === 'failure' && isLoaded ? ['success', status] : status}
      tags={TAGS}
      value={{ instanceId: instance?.id, cart: instance && hideBuyer(cart), totalItemQuantity }}
    >
      {children}
    </ZoneContent>
  );
}

const BaseCartZone = ({ children, instanceId, ...view }: CommonProps & { instanceId?: string }) => (
  <AnchorView {...view}>
    <CartProvider instanceId={instanceId}>{children}</CartProvider>
  </AnchorView>
);

/** Provides the cart. Repeaters inside render its lines. */
export const CartZone = bindComponent(BaseCartZone, {});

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
