import { type AsyncState, createIdleState } from '@framework/app-builder/async/asyncState';
import { createLens } from '@framework/app-builder/store/lenses';
import type { CommerceCart } from '@framework/commerce-integration/cart/CommerceCart';
import { reduceOn, scopeBehaviors } from '../domain/behavior';
import { defineDomain } from '../domain/defineDomain';
import type { InstanceArguments } from '../domain/domainActions';
import { type BoundActions, bindActions } from '../domain/recordActions';
import type { CartImplementation } from './CartImplementation';
import {
  cartActions,
  cartBehaviors,
  changeCompleted,
  checkoutBehaviors,
  destroyCartData,
  type PendingChange,
} from './cartOperations';

export type CartInstanceState = {
  readonly instanceId: string;
  readonly implementationName: string;
  readonly actionCreators: BoundActions<typeof cartActions>;
  readonly cart: AsyncState<CommerceCart | undefined>;
  /** The cart as it was when its checkout was prepared. */
  readonly checkout: AsyncState<CommerceCart | undefined>;
  /** Whether a component on the page shows the cart. */
  readonly isVisible: boolean;
  /** In the order in which they were made. */
  readonly pendingChanges: readonly PendingChange[];
};

const instanceLens = createLens<CartInstanceState>();
const NONE: readonly PendingChange[] = [];

/** The products that the shopper is about to buy. */
export const {
  createEffect: createCartDomainEffect,
  createReducer: createCartDomainReducer,
  initialState: cartDomainInitialState,
} = defineDomain({
  domainName: 'cart',
  createInstanceInitialState: (args: InstanceArguments<CartImplementation>): CartInstanceState => ({
    instanceId: args.instanceId,
    implementationName: args.implementationName,
    actionCreators: bindActions(cartActions, args),
    cart: createIdleState(undefined),
    checkout: createIdleState(undefined),
    isVisible: false,
    pendingChanges: NONE,
  }),
  behaviors: [
    scopeBehaviors(instanceLens.extendWithPath('cart'), cartBehaviors),
    scopeBehaviors(instanceLens.extendWithPath('checkout'), checkoutBehaviors),
    scopeBehaviors(instanceLens.extendWithPath('isVisible'), [
      reduceOn(cartActions.fetchCart, () => () => true),
    ]),
    scopeBehaviors(instanceLens.extendWithPath('pendingChanges'), [
      reduceOn(cartActions.addCartItem, ([{ input }]) => (changes) => [...changes, input]),
      reduceOn(cartActions.updateCartItem, ([{ input }]) => (changes) => [...changes, input]),
      reduceOn(cartActions.removeCartItem, ([{ input }]) => (changes) => [...changes, input]),
      reduceOn(changeCompleted, (completed) => (changes) => changes.filter((change) => change !== completed)),
      reduceOn(destroyCartData, () => () => NONE),
    ]),
  ],
});
