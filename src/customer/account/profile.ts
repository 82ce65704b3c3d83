import { openCustomerAccount } from '@/commerce/customer-account/openCustomerAccount';
import { noteChangeOf, watchChanges } from '@/core/changes/watchChanges';
import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { during, perSession } from '@/core/session/session';
import type { Dispatch } from '@/core/store/actionTypes';
import { throwingAsyncAction } from '@/core/store/asyncActions';
import { getAge } from '@/core/utilities/timing';
import { setSmsMarketingOverride } from '@/customer/loyalty/loyalty';
import { type CustomerAccount, hasSignedUp } from '@/records/shop/CustomerAccount';
import { accountActions } from '@/state/slices/accountActions';
import { changeAccount } from './changeAccount';

const KEY = ['account', 'record'];

/** The loyalty back-end saves the phone number and the consent to SMS messages, and the shop shows them this late. */
const CONTACT_DELAY_MS = ONE_MINUTE_IN_MS;

const getContact = perSession(() => ({ savedAt: 0 }));

/** Reads the record from the shop. If it is changed meanwhile, it is read again. */
async function readRecord(): Promise<CustomerAccount> {
  const hasChanged = watchChanges();
  const { customer } = await (await openCustomerAccount()).fetchCustomer();
  return hasChanged(KEY) ? readRecord() : customer;
}

/** Reads the customer's record anew, which other devices and the web shop may have changed. Until then the old one stays. */
export async function refreshAccount(dispatch: Dispatch): Promise<void> {
  const { phoneNumber, ...record } = await during(readRecord());
  const isContactShown = getAge(getContact().savedAt) > CONTACT_DELAY_MS;
  if (isContactShown) setSmsMarketingOverride(dispatch);
  const value = isContactShown ? { ...record, phoneNumber } : record;
  dispatch({ type: accountActions.updateCustomerProfile.done, value });
}

function sendNames(dispatch: Dispatch, account: CustomerAccount): Promise<CustomerAccount> {
  const { firstName, lastName } = account;
  return changeAccount({
    thing: 'names',
    onLate: (value) => dispatch({ type: accountActions.updateCustomerProfile.done, value }),
    async send(source) {
      await source.customerUpdate({ firstName, lastName });
      noteChangeOf(KEY);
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

/**
 * Keeps the phone number, and the choice about SMS messages, in the store. The loyalty back-end, which has saved them,
 * tells the shop.
 */
export function keepContact(dispatch: Dispatch, id: string, wantsSms: boolean, phoneNumber?: string): void {
  noteChangeOf(KEY);
  getContact().savedAt = Date.now();
  setSmsMarketingOverride(dispatch, wantsSms);
  dispatch({
    type: accountActions.updateCustomerProfile.done,
    value: { id, phoneNumber: phoneNumber ? { phoneNumber } : null },
  });
}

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
      noteChangeOf(KEY);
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
