import type { AsyncState } from '@framework/app-builder/async/asyncState';
import type { InstanceArguments } from '../domain/domainActions';
import { type BoundActions, createActionFactory } from '../domain/recordActions';

/** One kind of a customer's data, such as the addresses. All of its operations change the same value. */
export type DataSourceState<Actions, P> = {
  readonly name: string;
  readonly actionCreators: BoundActions<Actions>;
  readonly data: AsyncState<P>;
};

/**
 * Creates the actions for one kind of a customer's data. Their payload contains the data source to call, and the
 * caller's input.
 */
export const createOperationFactory = <Source>(keyPrefix: string) => {
  const action = createActionFactory(({ instanceId }: InstanceArguments<Source>) => ({ instanceId }));
  return <Input>(name: string) =>
    action(`${keyPrefix}:${name}`, (source, input: Input) => ({ ...source, input }));
};

/**
 * The customer has signed out, deleted the account, or been replaced by another one. Responses to their pending
 * requests are ignored.
 */
export const customerSignedOut = createActionFactory(({ instanceId }: { instanceId: string }) => ({
  instanceId,
}))('account:instance:customerLeft', () => undefined);
