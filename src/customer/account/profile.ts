import { hasShopReceivedSmsContact } from '@/backend/loyalty/customer/smsContact';
import {
  customerEmailMarketingSubscribe,
  customerEmailMarketingUnsubscribe,
  customerUpdate,
  fetchCustomer,
} from '@/commerce/customer-account/customerAccount';
import { createChangeDetector, recordChange } from '@/core/changes/createChangeDetector';
import { type Change, getPendingValues } from '@/core/changes/sendAndVerify';
import { logRequest } from '@/core/logging/logRequest';
import { duringSession } from '@/core/session/session';
import { type CustomerAccount, hasMarketingConsent } from '@/records/shop/CustomerAccount';
import { store } from '@/state/store';
import { changeAccount } from './changeAccount';

const KEY = ['account', 'record'];

/** The `changeKey`s of the changes. */
const NAMES = 'names';
const NEWSLETTER = 'e-mail subscription';

/**
 * Refetches the customer's record, which other devices and the web shop may have changed. Until then the old one stays.
 */
export async function refetchAccount(): Promise<CustomerAccount> {
  const hasChanged = createChangeDetector();
  const { customer } = await duringSession(fetchCustomer());
  const { id, phoneNumber, ...rest } = customer;
  // Changes that were made since the request are newer than this response.
  const current = { id, ...(!hasChanged(KEY) && rest), ...(hasShopReceivedSmsContact() && { phoneNumber }) };
  store.dispatch({ type: 'account/loaded', customer: current });
  return customer;
}

type AccountChange<T> = Change<T> & { name: string; type: string };

/** Sends a change of the customer's record, and shows it. */
async function changeRecord<T extends Partial<CustomerAccount>>({ name, type, ...change }: AccountChange<T>) {
  const show = (changes: T) => store.dispatch({ type: 'account/changed', changes });
  async function send(): Promise<T> {
    const changes = await change.send();
    recordChange(KEY);
    // Also if the press has timed out.
    show(changes);
    return changes;
  }
  try {
    const changes = await logRequest(name, type, changeAccount({ ...change, send }), change.values);
    // After a lost response, `refetchAccount` leaves this change out if another one was made meanwhile.
    show(changes);
    return changes;
  } catch (error) {
    // If the response was lost, the record is refetched when the shopper returns.
    store.dispatch({ type: 'account/failed', error });
    throw error;
  }
}

/** Changes the given names. */
export const updateNames = (names: { firstName?: string; lastName?: string }) =>
  changeRecord({
    name: 'updateCustomerProfile',
    type: 'ACCOUNT_UPDATE_CUSTOMER_PROFILE',
    changeKey: NAMES,
    values: names,
    async send() {
      await customerUpdate(names);
      return names;
    },
    async readOutcome() {
      const customer = await refetchAccount();
      const { firstName = customer.firstName, lastName = customer.lastName } = names;
      return firstName === customer.firstName && lastName === customer.lastName ? names : undefined;
    },
  });

/** Returns whether the shop may have another name than the visible one. */
export const isNamePending = (name: 'firstName' | 'lastName'): boolean =>
  Reflect.get(getPendingValues(NAMES) ?? {}, name) !== undefined;

export const updateEmailMarketingSubscription = (shouldSubscribe: boolean, pressedAt?: number) =>
  changeRecord<Pick<CustomerAccount, 'emailAddress'>>({
    name: 'updateEmailMarketingSubscription',
    type: 'ACCOUNT_UPDATE_EMAIL_MARKETING_SUBSCRIPTION',
    changeKey: NEWSLETTER,
    values: { shouldSubscribe },
    pressedAt,
    async send() {
      const { emailAddress } = await (shouldSubscribe
        ? customerEmailMarketingSubscribe()
        : customerEmailMarketingUnsubscribe());
      return { emailAddress };
    },
    // The shop refuses a second subscription, even if the first one was made on the web site.
    async readOutcome() {
      const { emailAddress } = await refetchAccount();
      return hasMarketingConsent(emailAddress) === shouldSubscribe ? { emailAddress } : undefined;
    },
  });

/** Returns whether the shop may have another choice about the newsletter than the visible one. */
export const isNewsletterPending = (): boolean => getPendingValues(NEWSLETTER) !== undefined;
