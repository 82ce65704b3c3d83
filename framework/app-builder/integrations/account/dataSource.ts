import type { AsyncState } from '@framework/app-builder/async/asyncState';
import type { InstanceArguments } from '../kit/domainActions';
import { actionsOf, type BoundActions } from '../kit/recordActions';

/** One of the things that an instance knows of its customer. Its operations all change the same value. */
export type DataSourceState<Actions, P> = {
  readonly name: string;
  readonly actionCreators: BoundActions<Actions>;
  readonly data: AsyncState<P>;
};

/** The actions of one data source: each brings its operations along, and what the caller gave. */
export const operationsOf = <Source>(keyPrefix: string) => {
  const action = actionsOf(({ instanceId }: InstanceArguments<Source>) => ({ instanceId }));
  return <Input>(name: string) =>
    action(`${keyPrefix}:${name}`, (source, input: Input) => ({ ...source, input }));
};

/** The customer is signed out, or their account gone: nothing that was asked for them may still arrive. */
export const customerLeft = actionsOf(({ instanceId }: { instanceId: string }) => ({ instanceId }))(
  'account:instance:customerLeft',
  () => undefined,
);
