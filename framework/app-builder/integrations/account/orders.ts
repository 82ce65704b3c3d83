import { type AsyncState, createIdleState } from '@framework/app-builder/async/asyncState';
import { EMPTY_ENTITY_STATE } from '@framework/app-builder/store/entities';
import type { CommerceOrder } from '@framework/commerce-integration/orders/CommerceOrder';
import type { Behavior } from '../domain/behavior';
import type { InstanceArguments } from '../domain/domainActions';
import { bindActions } from '../domain/recordActions';
import type { OrdersSource } from './AccountImplementation';
import { type Collection, createCollectionBehaviors } from './collection';
import { createOperationFactory, type DataSourceState } from './dataSource';

type Input<K extends keyof OrdersSource> = Parameters<OrdersSource[K]>[0];
type Orders = Collection<CommerceOrder>;

const operation = createOperationFactory<OrdersSource>('account:instance:orders');

const actions = {
  fetch: operation<Input<'fetch'>>('fetch'),
  fetchMany: operation<Input<'fetchMany'>>('fetchMany'),
};

export type OrdersState = DataSourceState<typeof actions, Orders>;

export const createOrdersState = (args: InstanceArguments<OrdersSource>): OrdersState => ({
  name: 'account:orders',
  actionCreators: bindActions(actions, args),
  data: createIdleState(EMPTY_ENTITY_STATE),
});

const { addRecordsOn, commonBehaviors } = createCollectionBehaviors<CommerceOrder>(
  'account:instance:orders:data.async',
);

export const ordersBehaviors: readonly Behavior<AsyncState<Orders>>[] = [
  ...commonBehaviors,
  addRecordsOn(actions.fetchMany, ({ input, instance }) => instance.fetchMany(input)),
  addRecordsOn(actions.fetch, async ({ input, instance }) => [await instance.fetch(input)]),
];
