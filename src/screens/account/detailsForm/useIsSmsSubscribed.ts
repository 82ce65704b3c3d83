import { useSelector } from 'react-redux';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';
import { smsMarketingOverrideSelector } from '@/state/selectors/loyalty';

/** Whether the shop may write to the member's phone. What was chosen here counts before the service knows of it. */
export function useIsSmsSubscribed({ phoneNumber }: CustomerAccount): boolean {
  const chosen = useSelector(smsMarketingOverrideSelector);
  return chosen ?? phoneNumber?.marketingState === 'SUBSCRIBED';
}
