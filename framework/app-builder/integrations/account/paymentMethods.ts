import { type AsyncState, createIdleState } from '@framework/app-builder/async/asyncState';
import { EMPTY_ENTITY_STATE } from '@framework/app-builder/store/entities';
import type { Behaviour } from '../kit/behaviour';
import type { InstanceArguments } from '../kit/domainActions';
import { bindActions } from '../kit/recordActions';
import type { PaymentMethod, PaymentMethodsSource } from './AccountImplementation';
import { type Collection, collectionValue } from './collection';
import { type DataSourceState, operationsOf } from './dataSource';

type Input<K extends keyof PaymentMethodsSource> = Parameters<PaymentMethodsSource[K]>[0];
type PaymentMethods = Collection<PaymentMethod>;

const operation = operationsOf<PaymentMethodsSource>('account:instance:paymentMethods');

const actions = {
  create: operation<Input<'create'>>('create'),
  destroy: operation<Input<'destroy'>>('destroy'),
  fetchMany: operation<Input<'fetchMany'>>('fetchMany'),
};

export type PaymentMethodsState = DataSourceState<typeof actions, PaymentMethods>;

export const createPaymentMethodsState = (
  args: InstanceArguments<PaymentMethodsSource>,
): PaymentMethodsState => ({
  name: 'account:paymentMethods',
  actionCreators: bindActions(actions, args),
  data: createIdleState(EMPTY_ENTITY_STATE),
});

const { adds, kept, removes } = collectionValue<PaymentMethod>('account:instance:paymentMethods:data.async');

export const paymentMethodsBehaviours: readonly Behaviour<AsyncState<PaymentMethods>>[] = [
  ...kept,
  adds(actions.fetchMany, ({ input, instance }) => instance.fetchMany(input)),
  adds(actions.create, async ({ input, instance }) => [await instance.create(input)]),
  removes(actions.destroy, ({ input, instance }) => instance.destroy(input)),
];
