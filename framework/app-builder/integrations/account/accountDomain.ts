import { createLens } from '@framework/app-builder/store/lenses';
import { scopeBehaviors } from '../domain/behavior';
import { defineDomain } from '../domain/defineDomain';
import type { InstanceArguments } from '../domain/domainActions';
import type { AccountImplementation } from './AccountImplementation';
import { type AccountState, accountBehaviors, createAccountState } from './account';
import { type AddressesState, addressesBehaviors, createAddressesState } from './addresses';
import { createOrdersState, type OrdersState, ordersBehaviors } from './orders';
import {
  createPaymentMethodsState,
  type PaymentMethodsState,
  paymentMethodsBehaviors,
} from './paymentMethods';

export type AccountInstanceState = InstanceArguments<AccountImplementation> & {
  readonly account: AccountState;
  readonly addresses: AddressesState;
  readonly orders: OrdersState;
  readonly paymentMethods: PaymentMethodsState;
};

const instanceLens = createLens<AccountInstanceState>();

/** A customer's account, addresses, orders and payment methods. */
export const {
  createEffect: createAccountDomainEffect,
  createReducer: createAccountDomainReducer,
  initialState: accountDomainInitialState,
} = defineDomain({
  domainName: 'account',
  createInstanceInitialState: (args: InstanceArguments<AccountImplementation>): AccountInstanceState => ({
    ...args,
    account: createAccountState({ ...args, instance: args.instance.account }),
    addresses: createAddressesState({ ...args, instance: args.instance.addresses }),
    orders: createOrdersState({ ...args, instance: args.instance.orders }),
    paymentMethods: createPaymentMethodsState({ ...args, instance: args.instance.paymentMethods }),
  }),
  behaviors: [
    scopeBehaviors(instanceLens.extendWithPath('account', 'data'), accountBehaviors),
    scopeBehaviors(instanceLens.extendWithPath('addresses', 'data'), addressesBehaviors),
    scopeBehaviors(instanceLens.extendWithPath('orders', 'data'), ordersBehaviors),
    scopeBehaviors(instanceLens.extendWithPath('paymentMethods', 'data'), paymentMethodsBehaviors),
  ],
});
