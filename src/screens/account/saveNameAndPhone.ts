import { getE164PhoneNumber } from '@/components/forms/phone';
import type { Dispatch } from '@/core/store/actionTypes';
import { updateCustomerProfile } from '@/customer/account/profile';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';

type Values = Record<'firstName' | 'lastName' | 'phone', string>;

/** Saves what a form says of its member. Gives the phone as the shop keeps it, or nothing when the save was refused. */
export async function saveNameAndPhone(
  dispatch: Dispatch,
  account: CustomerAccount,
  { firstName, lastName, phone }: Values,
): Promise<{ phoneNumber?: string } | undefined> {
  const phoneNumber = getE164PhoneNumber(phone);
  const isSaved = await updateCustomerProfile(dispatch, {
    ...account,
    firstName: firstName.trim(),
    lastName: lastName.trim(),
    phoneNumber: phoneNumber ? { phoneNumber } : null,
  });
  return isSaved ? { phoneNumber } : undefined;
}
