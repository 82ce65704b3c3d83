import type { CustomerAccount } from '@/commerce/records/CustomerAccount';
import { getBirthdate } from '@/components/forms/birthday';
import { DAY_FORMAT } from '@/components/forms/FormDatePicker/FormDatePicker';
import { getE164PhoneNumber } from '@/components/forms/phone';
import { getSmsMarketingConsentStateForSubmit } from '@/components/forms/presets';
import { isValidStrict } from '@/core/dates';
import type { Dispatch } from '@/core/store/actionTypes';
import { updateCustomerProfile } from '@/state/session/account/profile';
import {
  setSmsMarketingOverride,
  updateVoskCustomerBirthday,
  updateVoskCustomerSmsContact,
} from '@/state/session/loyalty/loyalty';

export type DetailsField = 'birthday' | 'email' | 'firstName' | 'lastName' | 'phone';

type Details = {
  account: CustomerAccount;
  isBirthdayMissing: boolean;
  values: Record<DetailsField, string>;
  wantsSms: boolean;
  wasSubscribed: boolean;
};

/** Sends what has changed to whoever keeps it. Gives whether all of it was saved. */
export async function saveDetails(dispatch: Dispatch, details: Details): Promise<boolean> {
  const { account, isBirthdayMissing, values, wantsSms, wasSubscribed } = details;
  const phoneNumber = getE164PhoneNumber(values.phone);
  const isNamed = await updateCustomerProfile(dispatch, {
    ...account,
    firstName: values.firstName.trim(),
    lastName: values.lastName.trim(),
    phoneNumber: phoneNumber ? { phoneNumber } : null,
  });
  if (!isNamed) return false;

  // Whoever takes the number away still has to be let off the list.
  const contact = phoneNumber ?? account.phoneNumber?.phoneNumber ?? undefined;
  const consent = getSmsMarketingConsentStateForSubmit(contact, wantsSms, wasSubscribed);
  const isConsentKept =
    !contact || !consent || Boolean(await updateVoskCustomerSmsContact(dispatch, contact, consent));

  const hasBirthday = isBirthdayMissing && isValidStrict(values.birthday, DAY_FORMAT);
  const isBirthdayKept =
    !hasBirthday || Boolean(await updateVoskCustomerBirthday(dispatch, getBirthdate(values.birthday)));

  // A refused choice counts as not made, so that the next save sends it again.
  setSmsMarketingOverride(dispatch, isConsentKept ? wantsSms : wasSubscribed);
  return isConsentKept && isBirthdayKept;
}
