import { type AsyncState, createIdleState } from '@framework/app-builder/async/asyncState';
import { EMPTY_ENTITY_STATE } from '@framework/app-builder/store/entities';
import type { CommerceAddress } from '@framework/commerce-integration/addresses/CommerceAddress';
import type { Behavior } from '../domain/behavior';
import type { InstanceArguments } from '../domain/domainActions';
import { bindActions } from '../domain/recordActions';
import type { AddressesSource } from './AccountImplementation';
import { type Collection, createCollectionBehaviors } from './collection';
import { createOperationFactory, type DataSourceState } from './dataSource';

type Input<K extends keyof AddressesSource> = Parameters<AddressesSource[K]>[0];
type Addresses = Collection<CommerceAddress>;

// The key prefix of all address actions. The third "s" is intentional: other code relies on it.
const operation = createOperationFactory<AddressesSource>('account:instance:addresss');

const actions = {
  create: operation<Input<'create'>>('create'),
  destroy: operation<Input<'destroy'>>('destroy'),
  fetchMany: operation<Input<'fetchMany'>>('fetchMany'),
  update: operation<Input<'update'>>('update'),
};

export type AddressesState = DataSourceState<typeof actions, Addresses>;

export const createAddressesState = (args: InstanceArguments<AddressesSource>): AddressesState => ({
  name: 'account:addresses',
  actionCreators: bindActions(actions, args),
  data: createIdleState(EMPTY_ENTITY_STATE),
});

const { addRecordsOn, commonBehaviors, removeRecordOn } = createCollectionBehaviors<CommerceAddress>(
  'account:instance:addresss:data.async',
);

export const addressesBehaviors: readonly Behavior<AsyncState<Addresses>>[] = [
  ...commonBehaviors,
  addRecordsOn(actions.fetchMany, ({ input, instance }) => instance.fetchMany(input)),
  addRecordsOn(actions.create, async ({ input, instance }) => [await instance.create(input)]),
  addRecordsOn(actions.update, async ({ input, instance }) => [await instance.update(input)]),
  removeRecordOn(actions.destroy, async ({ input, instance }) => {
    await instance.destroy(input);
    return input;
  }),
];
