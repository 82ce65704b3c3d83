import type { Dispatch } from '@/core/store/actionTypes';
import { throwingAsyncAction } from '@/core/store/asyncActions';
import { type CustomerAccount, hasSignedUp } from '@/records/shop/CustomerAccount';
import { accountActions } from '@/state/slices/accountActions';
import { changeAccount } from './changeAccount';

function sendNames(dispatch: Dispatch, account: CustomerAccount): Promise<CustomerAccount> {
  const { firstName, lastName } = account;
  return changeAccount({
    thing: 'names',
    onLate: (value) => dispatch({ type: accountActions.updateCustomerProfile.done, value }),
    async send(source) {
      await source.customerUpdate({ firstName, lastName });
      return account;
    },
    async read(source) {
      const { customer } = await source.fetchCustomer();
      const isSaved =
        (firstName ?? customer.firstName) === customer.firstName &&
        (lastName ?? customer.lastName) === customer.lastName;
      return isSaved ? account : undefined;
    },
  });
}

/** Keeps a changed phone number in the store. The loyalty back-end, which has saved it, tells the shop. */
export const keepPhoneNumber = (dispatch: Dispatch, id: string, phoneNumber?: string): void =>
  void dispatch({
    type: accountActions.updateCustomerProfile.done,
    value: { id, phoneNumber: phoneNumber ? { phoneNumber } : null },
  });

/** Saves the names that are given. */
export const updateCustomerProfile = (
  dispatch: Dispatch,
  updatedAccount: CustomerAccount,
): Promise<CustomerAccount> =>
  throwingAsyncAction(
    sendNames(dispatch, updatedAccount),
    accountActions.updateCustomerProfile,
    dispatch,
    'updateCustomerProfile',
    { updatedAccount },
  );

const sendSubscription = (
  dispatch: Dispatch,
  shouldSubscribe: boolean,
): Promise<Pick<CustomerAccount, 'emailAddress'>> =>
  changeAccount({
    thing: 'e-mail subscription',
    // The shop refuses to subscribe anybody twice, also if they have signed up on the web site.
    isDoneOnce: true,
    onLate: (value) => dispatch({ type: accountActions.updateEmailMarketingSubscription.done, value }),
    async send(source) {
      const { emailAddress } = await (shouldSubscribe
        ? source.customerEmailMarketingSubscribe()
        : source.customerEmailMarketingUnsubscribe());
      return { emailAddress };
    },
    async read(source) {
      const { emailAddress } = (await source.fetchCustomer()).customer;
      return hasSignedUp(emailAddress) === shouldSubscribe ? { emailAddress } : undefined;
    },
  });

export const updateEmailMarketingSubscription = (dispatch: Dispatch, shouldSubscribe: boolean) =>
  throwingAsyncAction(
    sendSubscription(dispatch, shouldSubscribe),
    accountActions.updateEmailMarketingSubscription,
    dispatch,
    'updateEmailMarketingSubscription',
    { shouldSubscribe },
  );
