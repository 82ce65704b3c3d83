import { type AsyncState, loadInto, operation } from '../store/asyncState';
import { field, type Stateful } from '../store/records';

/** What pages may read about the customer. There is nothing about a guest. */
type Account = { readonly firstName: string } | undefined;

export type AccountImplementation = {
  fetch(): Promise<Account>;
  logout(): Promise<{ wasSuccess: boolean }>;
};

type InstanceState = { readonly account: AsyncState<Account> };

/** Creates the customer's account. */
export function createAccountInstance(
  source: AccountImplementation,
  id: string,
  instance: Stateful<InstanceState>,
) {
  const initialState: InstanceState = { account: { status: 'idle', payload: undefined } };
  const account = field(instance, 'account');
  const fetch = loadInto(account, () => source.fetch());
  return {
    ...initialState,
    id,
    fetch,
    logout: operation(account, {
      call: () => source.logout(),
      toPayload: ({ wasSuccess }, current) => (wasSuccess ? undefined : current),
      // A late response would show the customer who has left.
      onSuccess: ({ wasSuccess }) => wasSuccess && fetch.cancel(),
    }),
  };
}
