import { type AsyncState, createIdleState } from '@framework/app-builder/async/asyncState';
import { createLens } from '@framework/app-builder/store/lenses';
import type { CommerceCart } from '@framework/commerce-integration/cart/CommerceCart';
import { part, reduces } from '../kit/behaviour';
import { defineDomain } from '../kit/defineDomain';
import type { InstanceArguments } from '../kit/domainActions';
import { type BoundActions, bindActions } from '../kit/recordActions';
import type { CartImplementation } from './CartImplementation';
import {
  cartActions,
  cartBehaviours,
  destroyCartData,
  type Quantity,
  quantityAnswered,
} from './cartOperations';

export type CartInstanceState = {
  readonly instanceId: string;
  readonly implementationName: string;
  readonly actionCreators: BoundActions<typeof cartActions>;
  readonly cart: AsyncState<CommerceCart | undefined>;
  /** The quantities that lines are to have, until the shop has answered. The newest is the last. */
  readonly asked: readonly Quantity[];
};

const instance = createLens<CartInstanceState>();
const NONE: readonly Quantity[] = [];

/** What the shopper is about to buy. */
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
    asked: NONE,
  }),
  behaviours: [
    part(instance.extendWithPath('cart'), cartBehaviours),
    part(instance.extendWithPath('asked'), [
      reduces(cartActions.updateCartItem, ([{ input }]) => (asked) => [...asked, input]),
      reduces(quantityAnswered, (answered) => (asked) => asked.filter((each) => each !== answered)),
      reduces(destroyCartData, () => () => NONE),
    ]),
  ],
});
