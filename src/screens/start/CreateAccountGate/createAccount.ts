import { getBirthdate } from '@/components/forms/birthday';
import type { Dispatch } from '@/core/store/actionTypes';
import { updateEmailMarketingSubscription } from '@/customer/account/profile';
import { updateVoskCustomerBirthday } from '@/customer/loyalty/loyalty';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';
import { saveNameAndPhone } from '@/screens/account/saveNameAndPhone';
import { saveSmsConsent } from '@/screens/account/saveSmsConsent';

export type AccountField = 'birthday' | 'firstName' | 'lastName' | 'phone';

export type NewAccount = {
  account: CustomerAccount;
  /** As the form shows it. */
  storedBirthday: string;
  values: Record<AccountField, string>;
  wantsNewsletter: boolean;
  wantsSms: boolean;
};

/**
 * Completes the account of a new member. The names come first: with them the app goes on to Home, while the rest is
 * still being sent. Gives whether all of it was saved.
 */
export async function createAccount(dispatch: Dispatch, details: NewAccount): Promise<boolean> {
  const { account, storedBirthday, values, wantsNewsletter, wantsSms } = details;
  const saved = await saveNameAndPhone(dispatch, account, values);
  if (!saved) return false;

  const hasBirthday = values.birthday !== '' && values.birthday !== storedBirthday;
  const isBirthdayKept =
    !hasBirthday || Boolean(await updateVoskCustomerBirthday(dispatch, getBirthdate(values.birthday)));
  const isNewsletterKept = Boolean(await updateEmailMarketingSubscription(dispatch, wantsNewsletter));
  const isConsentKept = await saveSmsConsent(dispatch, {
    account,
    ...saved,
    wantsSms,
    wasSubscribed: account.phoneNumber?.marketingState === 'SUBSCRIBED',
  });
  return isBirthdayKept && isNewsletterKept && isConsentKept;
}
