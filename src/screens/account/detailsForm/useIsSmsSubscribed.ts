import { useSelector } from 'react-redux';
import { type CustomerAccount, hasSignedUp } from '@/records/shop/CustomerAccount';
import { smsMarketingOverrideSelector } from '@/state/selectors/loyalty';

/** Whether the member gets SMS messages. A choice made on this device counts at once, before the account shows it. */
export function useIsSmsSubscribed({ phoneNumber }: CustomerAccount): boolean {
  const chosen = useSelector(smsMarketingOverrideSelector);
  return chosen ?? hasSignedUp(phoneNumber);
}
