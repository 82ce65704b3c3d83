import { useState } from 'react';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { formatBirthday } from '@/components/forms/birthday';
import { formatPhoneForDisplay, phoneChecks } from '@/components/forms/phone';
import { meets, required, type Schema } from '@/components/forms/schema';
import { useLocale } from '@/core/locale/useLocale';
import { i18n, keys } from '@/i18n/i18n';
import { type CustomerAccount, hasMarketingConsent } from '@/records/shop/CustomerAccount';

export type DetailsField = 'birthday' | 'firstName' | 'lastName' | 'phone';
export type Details = Record<DetailsField, string>;

/**
 * Returns the state that the forms for new members and for personal details share: the stored details, their
 * validation, and the switch for text messages.
 */
export function useDetails(
  account: CustomerAccount,
  phoneMissingKey: string = keys.personalDetails.phoneNumberRequiredForSms,
) {
  const { data: membership } = useVoskCustomerQuery();
  const showsSmsOptIn = Boolean(useLocale()?.smsSender);
  const [wantsSms, setWantsSms] = useState<boolean>();
  const isSmsOn = showsSmsOptIn && (wantsSms ?? hasMarketingConsent(account.phoneNumber));
  const storedBirthday = formatBirthday(membership?.birthdate);
  const initialValues: Details = {
    firstName: account.firstName ?? '',
    lastName: account.lastName ?? '',
    phone: formatPhoneForDisplay(account.phoneNumber?.phoneNumber ?? ''),
    birthday: storedBirthday,
  };
  const isFilled = required(i18n.string(keys.errors.required));
  const hasPhoneForSms = meets((value) => !isSmsOn || value !== '', i18n.string(phoneMissingKey));
  const schema: Schema<DetailsField> = {
    firstName: [isFilled],
    lastName: [isFilled],
    phone: [formatPhoneForDisplay, hasPhoneForSms, ...phoneChecks()],
  };
  return {
    initialValues,
    isSmsOn,
    schema,
    setWantsSms,
    /** Everything that `saveDetails` needs besides the form's values. */
    stored: { account, showsSmsOptIn, storedBirthday, wantsSms },
  };
}
