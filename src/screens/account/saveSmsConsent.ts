import { getSmsMarketingConsentStateForSubmit } from '@/components/forms/presets';
import { perSession } from '@/core/session/session';
import type { Dispatch } from '@/core/store/actionTypes';
import { setSmsMarketingOverride, updateVoskCustomerSmsContact } from '@/customer/loyalty/loyalty';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';

type Choice = {
  /** As it stood before the form was sent. */
  account: CustomerAccount;
  phoneNumber?: string;
  wantsSms: boolean;
  wasSubscribed: boolean;
};

/** The number that still has to be let off the list: a refusal comes after it has left the account. */
const getLeftOver = perSession((): { phoneNumber?: string } => ({}));

/** Has the shop write to a member's phone, or stop it. Gives whether the choice was kept. */
export async function saveSmsConsent(
  dispatch: Dispatch,
  { account, phoneNumber, wantsSms, wasSubscribed }: Choice,
): Promise<boolean> {
  // Whoever takes the number away still has to be let off the list.
  const leftOver = getLeftOver();
  const contact = phoneNumber ?? account.phoneNumber?.phoneNumber ?? leftOver.phoneNumber;
  const consent = getSmsMarketingConsentStateForSubmit(contact, wantsSms, wasSubscribed);
  const isKept =
    !contact || !consent || Boolean(await updateVoskCustomerSmsContact(dispatch, contact, consent));
  leftOver.phoneNumber = isKept ? undefined : contact;
  // A refused choice counts as not made, so that the next save sends it again.
  setSmsMarketingOverride(dispatch, isKept ? wantsSms : wasSubscribed);
  return isKept;
}
