import {
  customerEmailMarketingSubscribe,
  customerEmailMarketingUnsubscribe,
  customerUpdate,
  fetchCustomer,
} from '@/commerce/customer-account/customerAccount';
import { createChangeDetector, recordChange } from '@/core/changes/createChangeDetector';
import { getPendingValues } from '@/core/changes/sendAndVerify';
import { duringSession } from '@/core/session/session';
import type { Dispatch } from '@/core/store/actionTypes';
import { throwingAsyncAction } from '@/core/store/asyncActions';
import { hasShopReceivedSmsContact, setSmsMarketingOverride } from '@/customer/loyalty/loyalty';
import { type CustomerAccount, hasMarketingConsent } from '@/records/shop/CustomerAccount';
import { accountActions } from '@/state/slices/accountActions';
import { changeAccount } from './changeAccount';

const KEY = ['account', 'record'];

/** The `changeKey`s of the changes. */
const NAMES = 'names';
const NEWSLETTER = 'e-mail subscription';

/**
 * Refetches the customer's record, which other devices and the web shop may have changed. Until then the old one stays.
 */
export async function refetchAccount(dispatch: Dispatch): Promise<CustomerAccount> {
  const hasChanged = createChangeDetector();
  const { customer } = await duringSession(fetchCustomer());
  const { id, phoneNumber, ...rest } = customer;
  const isSynced = hasShopReceivedSmsContact();
  if (isSynced) setSmsMarketingOverride(dispatch);
  // Changes that were made since the request are newer than this response.
  const value = { id, ...(!hasChanged(KEY) && rest), ...(isSynced && { phoneNumber }) };
  dispatch({ type: accountActions.updateCustomerProfile.done, value });
  return customer;
}

function sendNames(dispatch: Dispatch, account: CustomerAccount): Promise<CustomerAccount> {
  const { firstName, lastName } = account;
  return changeAccount({
    changeKey: NAMES,
    values: { firstName, lastName },
    async send() {
      await customerUpdate({ firstName, lastName });
      recordChange(KEY);
      dispatch({ type: accountActions.updateCustomerProfile.done, value: account });
      return account;
    },
    async readOutcome() {
      const customer = await refetchAccount(dispatch);
      const isSaved =
        (firstName ?? customer.firstName) === customer.firstName &&
        (lastName ?? customer.lastName) === customer.lastName;
      return isSaved ? account : undefined;
    },
  });
}

/** Returns whether the shop may have another name than the visible one. */
export const isNamePending = (name: 'firstName' | 'lastName'): boolean =>
  Reflect.get(getPendingValues(NAMES) ?? {}, name) !== undefined;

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
  pressedAt?: number,
): Promise<Pick<CustomerAccount, 'emailAddress'>> =>
  changeAccount({
    changeKey: NEWSLETTER,
    values: { shouldSubscribe },
    pressedAt,
    async send() {
      const { emailAddress } = await (shouldSubscribe
        ? customerEmailMarketingSubscribe()
        : customerEmailMarketingUnsubscribe());
      recordChange(KEY);
      dispatch({ type: accountActions.updateEmailMarketingSubscription.done, value: { emailAddress } });
      return { emailAddress };
    },
    // The shop refuses a second subscription, even if the first one was made on the web site.
    async readOutcome() {
      const { emailAddress } = await refetchAccount(dispatch);
      return hasMarketingConsent(emailAddress) === shouldSubscribe ? { emailAddress } : undefined;
    },
  });

/** Returns whether the shop may have another choice about the newsletter than the visible one. */
export const isNewsletterPending = (): boolean => getPendingValues(NEWSLETTER) !== undefined;

export const updateEmailMarketingSubscription = (
  dispatch: Dispatch,
  shouldSubscribe: boolean,
  pressedAt?: number,
) =>
  throwingAsyncAction(
    sendSubscription(dispatch, shouldSubscribe, pressedAt),
    accountActions.updateEmailMarketingSubscription,
    dispatch,
    'updateEmailMarketingSubscription',
    { shouldSubscribe },
  );
