import { getBirthdate } from '@/components/forms/birthday';
import { getE164PhoneNumber } from '@/components/forms/phone';
import { getSmsMarketingConsentStateForSubmit } from '@/components/forms/presets';
import { NoAnswer } from '@/core/changes/NoAnswer';
import { Refusal } from '@/core/changes/Refusal';
import { SessionOver } from '@/core/session/session';
import type { Dispatch } from '@/core/store/actionTypes';
import { updateCustomerProfile } from '@/customer/account/profile';
import {
  setSmsMarketingOverride,
  updateVoskCustomerBirthday,
  updateVoskCustomerSmsContact,
} from '@/customer/loyalty/loyalty';
import { i18n, keys } from '@/i18n/i18n';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';
import type { Details, DetailsField } from './detailsSchema';

type Change = {
  account: CustomerAccount;
  /** The birthday on record, written as in the form. */
  storedBirthday: string;
  values: Details;
  wantsSms: boolean;
  wasSubscribed: boolean;
};

/** Shows a failure at the field that was not saved, so that the shopper can clear the field and go on without it. */
async function saveField(field: DetailsField, saving: Promise<unknown>): Promise<void> {
  try {
    await saving;
  } catch (error) {
    if (error instanceof SessionOver) throw error;
    const reason = error instanceof NoAnswer ? error.reason : i18n.string(keys.errors.unknown);
    throw new Refusal(reason, { [field]: reason });
  }
}

/** Saves the phone number, and the member's consent to SMS messages. */
async function savePhone(dispatch: Dispatch, phone: string | undefined, change: Change): Promise<void> {
  const { account, wantsSms, wasSubscribed } = change;
  const stored = account.phoneNumber?.phoneNumber ?? undefined;
  // A member who removes the number has to be unsubscribed under the stored one.
  const contact = phone ?? stored;
  const isNew = contact !== stored;
  // A consent counts for the number that it was given for, and not for a new one.
  const hasConsent = wasSubscribed && !(isNew && wantsSms);
  const consent = getSmsMarketingConsentStateForSubmit(contact, wantsSms, hasConsent);
  if (contact && (isNew || consent)) {
    await saveField('phone', updateVoskCustomerSmsContact(dispatch, contact, consent));
  }
  setSmsMarketingOverride(dispatch, wantsSms);
}

/**
 * Sends the changed details to the services that keep them. The names come last: a new member's form closes with them,
 * and after a failure the next press sends all unsaved details again.
 */
export async function saveDetails(dispatch: Dispatch, change: Change): Promise<void> {
  const { account, storedBirthday, values } = change;
  const { birthday, firstName, lastName } = values;
  const phoneNumber = getE164PhoneNumber(values.phone);
  await savePhone(dispatch, phoneNumber, change);
  if (birthday && birthday !== storedBirthday) {
    await saveField('birthday', updateVoskCustomerBirthday(dispatch, getBirthdate(birthday)));
  }
  await updateCustomerProfile(dispatch, {
    id: account.id,
    firstName,
    lastName,
    phoneNumber: phoneNumber ? { phoneNumber } : null,
  });
}
