import { type AsyncState, createIdleState } from '@framework/app-builder/async/asyncState';
import { EMPTY_ENTITY_STATE } from '@framework/app-builder/store/entities';
import type { Behavior } from '../domain/behavior';
import type { InstanceArguments } from '../domain/domainActions';
import { bindActions } from '../domain/recordActions';
import type { PaymentMethod, PaymentMethodsSource } from './AccountImplementation';
import { type Collection, createCollectionBehaviors } from './collection';
import { createOperationFactory, type DataSourceState } from './dataSource';

type Input<K extends keyof PaymentMethodsSource> = Parameters<PaymentMethodsSource[K]>[0];
type PaymentMethods = Collection<PaymentMethod>;

const operation = createOperationFactory<PaymentMethodsSource>('account:instance:paymentMethods');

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

const { addRecordsOn, commonBehaviors, removeRecordOn } = createCollectionBehaviors<PaymentMethod>(
  'account:instance:paymentMethods:data.async',
);

export const paymentMethodsBehaviors: readonly Behavior<AsyncState<PaymentMethods>>[] = [
  ...commonBehaviors,
  addRecordsOn(actions.fetchMany, ({ input, instance }) => instance.fetchMany(input)),
  addRecordsOn(actions.create, async ({ input, instance }) => [await instance.create(input)]),
  removeRecordOn(actions.destroy, ({ input, instance }) => instance.destroy(input)),
];
