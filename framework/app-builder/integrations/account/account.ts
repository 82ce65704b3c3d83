import { type AsyncState, createIdleState } from '@framework/app-builder/async/asyncState';
import type { Action, RecordIds } from '@framework/app-builder/store/actions';
import { createLens } from '@framework/app-builder/store/lenses';
import { hasOperation } from '@framework/app-builder/zones/shared/hasOperation';
import type { CommerceAccount } from '@framework/commerce-integration/account/CommerceAccount';
import { asyncValue } from '../domain/asyncValue';
import type { Behavior } from '../domain/behavior';
import type { InstanceArguments } from '../domain/domainActions';
import { type ActionMatcher, bindActions } from '../domain/recordActions';
import type { AccountSource } from './AccountImplementation';
import { createOperationFactory, customerSignedOut, type DataSourceState } from './dataSource';

type Input<K extends keyof AccountSource> = Parameters<AccountSource[K]>[0];
type NoInput = Readonly<Record<string, never>>;
type Account = Partial<CommerceAccount> | undefined;

const toOperation = createOperationFactory<AccountSource>('account:instance:account');

/** An operation that the source does not support does nothing: for the page, the customer stays signed in or out. */
function operation<Input>(name: keyof AccountSource) {
  const action = toOperation<Input>(name);
  type Payload = InstanceArguments<AccountSource> & { input: Input };
  return {
    ...action,
    isFor: (ids: RecordIds) => {
      const matchesAction = action.isFor(ids);
      return (sent: Action): sent is Action<Payload> =>
        matchesAction(sent) && hasOperation(sent.payload.instance, name);
    },
  };
}

/** The actions on a customer's account. */
const actions = {
  create: operation<Input<'create'>>('create'),
  destroy: operation<NoInput>('destroy'),
  fetch: operation<NoInput>('fetch'),
  login: operation<Input<'login'>>('login'),
  logout: operation<NoInput>('logout'),
  resetPassword: operation<Input<'resetPassword'>>('resetPassword'),
  update: operation<Input<'update'>>('update'),
  updatePassword: operation<Input<'updatePassword'>>('updatePassword'),
};

export type AccountState = DataSourceState<typeof actions, Account>;

export const createAccountState = (args: InstanceArguments<AccountSource>): AccountState => ({
  name: 'account',
  actionCreators: bindActions(actions, args),
  data: createIdleState(undefined),
});

const data = asyncValue({
  actionKey: 'account:instance:account.async',
  lens: createLens<AsyncState<Account>>(),
});

/** Calls an operation whose response is the current account. */
const updateAccountOn = <T>(when: ActionMatcher<T>, call: (payload: T) => Account | Promise<Account>) =>
  data.callOn({ when, call, toPayload: (account) => account, canceledBy: customerSignedOut });

const callOperationOn = <T>(when: ActionMatcher<T>, call: (payload: T) => unknown) =>
  data.callOn({ when, call, toPayload: (_response, current) => current, canceledBy: customerSignedOut });

type Source = InstanceArguments<AccountSource>;

const endSessionOn = <T extends Source>(
  when: ActionMatcher<T>,
  call: (payload: T) => ReturnType<AccountSource['logout']>,
) =>
  data.callOn({
    when,
    call,
    toPayload: ({ wasSuccess }, current) => (wasSuccess ? undefined : current),
    followedBy: ({ wasSuccess }, account) => (wasSuccess ? [customerSignedOut.bind(account).create()] : []),
  });

export const accountBehaviors: readonly Behavior<AsyncState<Account>>[] = [
  data.stateUpdates,
  updateAccountOn(actions.create, ({ input, instance }) => instance.create(input)),
  updateAccountOn(actions.fetch, ({ instance }) => instance.fetch()),
  updateAccountOn(actions.update, ({ input, instance }) => instance.update(input)),
  callOperationOn(actions.resetPassword, ({ input, instance }) => instance.resetPassword(input)),
  callOperationOn(actions.updatePassword, ({ input, instance }) => instance.updatePassword(input)),
  endSessionOn(actions.destroy, ({ instance }) => instance.destroy()),
  endSessionOn(actions.logout, ({ instance }) => instance.logout()),
  // A login that overlaps with the logout of another customer still counts, so it has no `canceledBy`.
  data.callOn({
    when: actions.login,
    call: ({ input, instance }) => instance.login(input),
    toPayload: () => undefined,
    // The visible data may belong to another customer who has not signed out.
    followedBy: ({ wasSuccess }, account) =>
      wasSuccess ? [customerSignedOut.bind(account).create(), actions.fetch.bind(account).create({})] : [],
  }),
];
