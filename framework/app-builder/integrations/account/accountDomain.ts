import { createLens } from '@framework/app-builder/store/lenses';
import { part } from '../kit/behaviour';
import { defineDomain } from '../kit/defineDomain';
import type { InstanceArguments } from '../kit/domainActions';
import type { AccountImplementation } from './AccountImplementation';
import { type AccountState, accountBehaviours, createAccountState } from './account';
import { type AddressesState, addressesBehaviours, createAddressesState } from './addresses';
import { createOrdersState, type OrdersState, ordersBehaviours } from './orders';
import {
  createPaymentMethodsState,
  type PaymentMethodsState,
  paymentMethodsBehaviours,
} from './paymentMethods';

export type AccountInstanceState = InstanceArguments<AccountImplementation> & {
  readonly account: AccountState;
  readonly addresses: AddressesState;
  readonly orders: OrdersState;
  readonly paymentMethods: PaymentMethodsState;
};

const instance = createLens<AccountInstanceState>();

/** The account domain: a customer's account, addresses, orders and payment methods. */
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
  behaviours: [
    part(instance.extendWithPath('account', 'data'), accountBehaviours),
    part(instance.extendWithPath('addresses', 'data'), addressesBehaviours),
    part(instance.extendWithPath('orders', 'data'), ordersBehaviours),
    part(instance.extendWithPath('paymentMethods', 'data'), paymentMethodsBehaviours),
  ],
});
