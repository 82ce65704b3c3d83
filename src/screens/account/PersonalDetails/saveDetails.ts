import type { CustomerAccount } from '@/commerce/records/CustomerAccount';
import { getBirthdate } from '@/components/forms/birthday';
import { DAY_FORMAT } from '@/components/forms/FormDatePicker/FormDatePicker';
import { getE164PhoneNumber } from '@/components/forms/phone';
import { isValidStrict } from '@/core/dates';
import type { Dispatch } from '@/core/store/actionTypes';
import { saveSmsConsent } from '@/screens/account/saveSmsConsent';
import { updateCustomerProfile } from '@/state/session/account/profile';
import { updateVoskCustomerBirthday } from '@/state/session/loyalty/loyalty';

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

  const choice = { account, phoneNumber, wantsSms, wasSubscribed };
  const isConsentKept = await saveSmsConsent(dispatch, choice);
  const hasBirthday = isBirthdayMissing && isValidStrict(values.birthday, DAY_FORMAT);
  const isBirthdayKept =
    !hasBirthday || Boolean(await updateVoskCustomerBirthday(dispatch, getBirthdate(values.birthday)));
  return isConsentKept && isBirthdayKept;
}
