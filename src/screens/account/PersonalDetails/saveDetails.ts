import { getBirthdate } from '@/components/forms/birthday';
import { DAY_FORMAT } from '@/components/forms/FormDatePicker/FormDatePicker';
import { isValidStrict } from '@/core/dates';
import type { Dispatch } from '@/core/store/actionTypes';
import { updateVoskCustomerBirthday } from '@/customer/loyalty/loyalty';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';
import { saveNameAndPhone } from '@/screens/account/saveNameAndPhone';
import { saveSmsConsent } from '@/screens/account/saveSmsConsent';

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
  const saved = await saveNameAndPhone(dispatch, account, values);
  if (!saved) return false;

  const choice = { account, ...saved, wantsSms, wasSubscribed };
  const isConsentKept = await saveSmsConsent(dispatch, choice);
  const hasBirthday = isBirthdayMissing && isValidStrict(values.birthday, DAY_FORMAT);
  const isBirthdayKept =
    !hasBirthday || Boolean(await updateVoskCustomerBirthday(dispatch, getBirthdate(values.birthday)));
  return isConsentKept && isBirthdayKept;
}
