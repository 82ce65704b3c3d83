import { type AsyncState, createIdleState } from '@framework/app-builder/async/asyncState';
import type { Action, Metadata } from '@framework/app-builder/store/actions';
import { createLens } from '@framework/app-builder/store/lenses';
import { offers } from '@framework/app-builder/zones/shared/offers';
import type { CommerceAccount } from '@framework/commerce-integration/account/CommerceAccount';
import { asyncValue } from '../kit/asyncValue';
import type { Behaviour } from '../kit/behaviour';
import type { InstanceArguments } from '../kit/domainActions';
import { bindActions, type Recognisable } from '../kit/recordActions';
import type { AccountSource } from './AccountImplementation';
import { customerLeft, type DataSourceState, operationsOf } from './dataSource';

type Input<K extends keyof AccountSource> = Parameters<AccountSource[K]>[0];
type Nothing = Readonly<Record<string, never>>;
type Account = Partial<CommerceAccount> | undefined;

const toOperation = operationsOf<AccountSource>('account:instance:account');

/** An operation that the source doesn't offer does nothing: whoever is signed in stays so for the page. */
function operation<Input>(name: keyof AccountSource) {
  const action = toOperation<Input>(name);
  type Asked = InstanceArguments<AccountSource> & { input: Input };
  return {
    ...action,
    isFor: (ids: Metadata) => {
      const isMeant = action.isFor(ids);
      return (sent: Action): sent is Action<Asked> => isMeant(sent) && offers(sent.payload.instance, name);
    },
  };
}

/** The actions on a customer's account. */
const actions = {
  create: operation<Input<'create'>>('create'),
  destroy: operation<Nothing>('destroy'),
  fetch: operation<Nothing>('fetch'),
  login: operation<Input<'login'>>('login'),
  logout: operation<Nothing>('logout'),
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

/** Calls an operation whose answer is the account as it is now. */
const brings = <T>(when: Recognisable<T>, call: (asked: T) => Account | Promise<Account>) =>
  data.answers({ when, call, toPayload: (account) => account, droppedBy: customerLeft });

const leavesAsIs = <T>(when: Recognisable<T>, call: (asked: T) => unknown) =>
  data.answers({ when, call, toPayload: (_response, current) => current, droppedBy: customerLeft });

type Ending = InstanceArguments<AccountSource>;

const ends = <T extends Ending>(
  when: Recognisable<T>,
  call: (asked: T) => ReturnType<AccountSource['logout']>,
) =>
  data.answers({
    when,
    call,
    toPayload: ({ wasSuccess }, current) => (wasSuccess ? undefined : current),
    followedBy: ({ wasSuccess }, account) => (wasSuccess ? [customerLeft.bind(account).create()] : []),
  });

export const accountBehaviours: readonly Behaviour<AsyncState<Account>>[] = [
  data.reported,
  brings(actions.create, ({ input, instance }) => instance.create(input)),
  brings(actions.fetch, ({ instance }) => instance.fetch()),
  brings(actions.update, ({ input, instance }) => instance.update(input)),
  leavesAsIs(actions.resetPassword, ({ input, instance }) => instance.resetPassword(input)),
  leavesAsIs(actions.updatePassword, ({ input, instance }) => instance.updatePassword(input)),
  ends(actions.destroy, ({ instance }) => instance.destroy()),
  ends(actions.logout, ({ instance }) => instance.logout()),
  // A login that overlaps with the logout of another customer still counts, so it has no `droppedBy`.
  data.answers({
    when: actions.login,
    call: ({ input, instance }) => instance.login(input),
    toPayload: () => undefined,
    // The visible data may belong to another customer, who need not have signed out.
    followedBy: ({ wasSuccess }, account) =>
      wasSuccess ? [customerLeft.bind(account).create(), actions.fetch.bind(account).create({})] : [],
  }),
];
