import { isRefusal } from '@framework/storefront-api/GraphQLClientError';
import { updateVoskCustomerBirthday } from '@/backend/loyalty/customer/customer';
import {
  getPendingContact,
  type PendingContact,
  updateVoskCustomerSmsContact,
} from '@/backend/loyalty/customer/smsContact';
import { getOAuthAccessToken } from '@/commerce/customer-account/customerAccount';
import { getBirthdate } from '@/components/forms/birthday';
import { getE164PhoneNumber } from '@/components/forms/phone';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { explainFailure } from '@/core/changes/explainFailure';
import { hedgeRequest } from '@/core/changes/hedgeRequest';
import { PRESS_TIMEOUT_MS, withPressTimeout } from '@/core/changes/queueChange';
import { logError } from '@/core/logging/console';
import { duringSession, SessionOverError } from '@/core/session/session';
import { isNamePending, refetchAccount, updateNames } from '@/customer/account/profile';
import { i18n, keys } from '@/i18n/i18n';
import { type CustomerAccount, hasMarketingConsent } from '@/records/shop/CustomerAccount';
import { defineQuery } from '@/state/query/defineQuery';
import { accountSelector } from '@/state/selectors/account';
import { store } from '@/state/store';
import type { Details, DetailsField } from './useDetails';

export type DetailsChange = {
  /** The record that the form showed. */
  account: CustomerAccount;
  /** Whether the form contains the SMS switch and its terms. */
  showsSmsOptIn: boolean;
  /** The stored birthday, in the format of the form. */
  storedBirthday: string;
  values: Details;
  /** Whether the member wants SMS messages, if they have pressed the switch in this form. */
  wantsSms?: boolean;
};

/** Shows a failure at the field that was not saved, so that the shopper can clear the field and continue without it. */
async function saveField(field: DetailsField, saving: Promise<unknown>): Promise<void> {
  try {
    await saving;
  } catch (error) {
    if (error instanceof SessionOverError) throw error;
    const reason = explainFailure(error);
    throw new ExplainedError(reason, { [field]: reason });
  }
}

const getPhone = (account?: CustomerAccount) => account?.phoneNumber?.phoneNumber ?? undefined;

/**
 * The current account. If a press times out on a slow connection, the next one uses the same response, so that it has
 * time to send the phone number.
 */
const currentAccountQuery = defineQuery(() => ({
  key: ['shopify', 'present-account'],
  async fetch() {
    await duringSession(getOAuthAccessToken().catch(logError));
    return hedgeRequest(refetchAccount);
  },
  staleTime: PRESS_TIMEOUT_MS,
}));

/**
 * Decides which phone number and SMS consent to send, by the refetched account. `pendingContact` is the contact whose
 * update was still pending at the press.
 */
function planContact(change: DetailsChange, pendingContact?: PendingContact) {
  const { account, values, wantsSms } = change;
  const enteredPhone = getE164PhoneNumber(values.phone);
  const initialPhone = getPhone(account);
  const current = accountSelector(store.getState());
  const storedPhone = getPhone(current);
  // An unchanged number may only replace the one that this device sent last. Any other comes from another device.
  const isFromThisDevice =
    enteredPhone !== initialPhone ||
    storedPhone === initialPhone ||
    (pendingContact && storedPhone === pendingContact.phoneNumber);
  const pending = isFromThisDevice ? pendingContact : undefined;
  const phone = isFromThisDevice ? enteredPhone : storedPhone;
  // A member who removes the number is first unsubscribed under the last one.
  const consentPhone = phone ?? pending?.phoneNumber ?? storedPhone;
  const isNew = consentPhone !== storedPhone || Boolean(phone ? pending : pending?.phoneNumber);
  const isSubscribed = hasMarketingConsent(current?.phoneNumber);
  const wasUnsubscribed = !phone || pending?.smsMarketingConsentState === 'UNSUBSCRIBED';
  // Consent applies to one number. It carries over to a new number only if the form shows the terms.
  const isConsented = wantsSms ?? (isSubscribed && !wasUnsubscribed && (change.showsSmsOptIn || !isNew));
  // Consent is always sent with a new number, since the shop may have another state for it.
  const isConsentSent = isNew || isConsented !== isSubscribed;
  const consent = isConsented ? ('SUBSCRIBED' as const) : ('UNSUBSCRIBED' as const);
  return {
    consent: isConsentSent ? consent : undefined,
    consentPhone,
    isStored: consentPhone === storedPhone,
    phone,
  };
}

/**
 * Saves the phone number and the member's consent to SMS messages. They are sent together, so the unchanged one is
 * taken from the current record: another device or the web shop may have changed it.
 */
export async function savePhone(
  change: DetailsChange,
  pressedAt = performance.now(),
  /** The request that saves a new member's names, which must complete before the number is sent. */
  namesSaved?: Promise<void>,
): Promise<void> {
  const { account, values, wantsSms } = change;
  const enteredPhone = getE164PhoneNumber(values.phone);
  const pendingContact = getPendingContact();
  if (enteredPhone === getPhone(account) && !pendingContact && (wantsSms === undefined || !enteredPhone))
    return;
  const refetch = () => currentAccountQuery().fetch({ refetch: 'always' });
  await Promise.all([withPressTimeout(refetch, pressedAt), namesSaved]);
  const { consent, consentPhone, isStored, phone } = planContact(change, pendingContact);
  if (wantsSms && !phone)
    throw new ExplainedError(i18n.string(keys.personalDetails.phoneNumberRequiredForSms));
  if (consentPhone && consent) {
    await updateVoskCustomerSmsContact(consentPhone, consent, pressedAt).catch((error) => {
      // A number that the back-end has never accepted can't be unsubscribed.
      if (phone || isStored || !isRefusal(error)) throw error;
    });
  }
  if (consentPhone && !phone) await updateVoskCustomerSmsContact(null, undefined, pressedAt);
}

export async function saveBirthday(
  { storedBirthday, values }: DetailsChange,
  pressedAt?: number,
  namesSaved?: Promise<void>,
): Promise<void> {
  const { birthday } = values;
  if (birthday === '' || birthday === storedBirthday) return;
  await namesSaved;
  await updateVoskCustomerBirthday(getBirthdate(birthday), pressedAt);
}

/**
 * Saves the names that were changed. An unchanged name is sent only to replace a pending change, since the member
 * may have changed it on the website.
 */
export async function saveNames({ account, values }: DetailsChange): Promise<void> {
  const { firstName, lastName } = values;
  const shouldSend = (name: 'firstName' | 'lastName') =>
    values[name] !== account[name] || isNamePending(name);
  const changed = {
    ...(shouldSend('firstName') && { firstName }),
    ...(shouldSend('lastName') && { lastName }),
  };
  if (Object.keys(changed).length === 0) return;
  await updateNames(changed);
}

/** Waits for all changes, and returns the failures. Throws if the session has ended. */
export async function collectFailures(changes: Promise<void>[]): Promise<unknown[]> {
  const outcomes = await Promise.allSettled(changes);
  const failures = outcomes.flatMap((outcome) => (outcome.status === 'rejected' ? [outcome.reason] : []));
  const sessionError = failures.find((failure) => failure instanceof SessionOverError);
  if (sessionError) throw sessionError;
  return failures;
}

/** Sends the changed details to their services. After a failure, the next press sends only the unsaved ones. */
export async function saveDetails(change: DetailsChange): Promise<void> {
  const failures = await collectFailures([
    saveField('phone', savePhone(change)),
    saveField('birthday', saveBirthday(change)),
    saveNames(change),
  ]);
  if (failures.length > 0) throw failures[0];
}
