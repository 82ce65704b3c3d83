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
  /** As the form shows it. */
  storedBirthday: string;
  values: Details;
  wantsSms: boolean;
  wasSubscribed: boolean;
};

/** Says at its field what could not be saved: the shopper may go on without it. */
async function saveField(field: DetailsField, saving: Promise<unknown>): Promise<void> {
  try {
    await saving;
  } catch (error) {
    if (error instanceof SessionOver) throw error;
    const reason = error instanceof NoAnswer ? error.reason : i18n.string(keys.errors.unknown);
    throw new Refusal(reason, { [field]: reason });
  }
}

/** The number, and whether the shop may write to it. */
async function savePhone(dispatch: Dispatch, phone: string | undefined, change: Change): Promise<void> {
  const { account, wantsSms, wasSubscribed } = change;
  const stored = account.phoneNumber?.phoneNumber ?? undefined;
  // Whoever takes the number away still has to be let off the list.
  const contact = phone ?? stored;
  const isNew = contact !== stored;
  // The consent to the old number says nothing of the new one.
  const hasConsent = wasSubscribed && !(isNew && wantsSms);
  const consent = getSmsMarketingConsentStateForSubmit(contact, wantsSms, hasConsent);
  if (contact && (isNew || consent)) {
    await saveField('phone', updateVoskCustomerSmsContact(dispatch, contact, consent));
  }
  setSmsMarketingOverride(dispatch, wantsSms);
}

/**
 * Sends what has changed to whoever keeps it. The names come last: a new member's form closes with them, and whatever
 * was not saved before is sent again with the next press.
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
