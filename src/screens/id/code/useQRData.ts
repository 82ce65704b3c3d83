import { useEffect, useState } from 'react';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { logError } from '@/core/logging/console';
import { useMember } from '@/customer/account/useMember';
import { encryptData } from './encryptData';
import { createQRQueryString } from './memberText';

/** The text of the member's code, made anew whenever what it tells of them has changed. */
export function useQRData() {
  const member = useMember();
  const account = member.status === 'known' ? member.customer : undefined;
  const { data: customer, isError } = useVoskCustomerQuery();
  const [baseQRData, setBaseQRData] = useState<string>();

  useEffect(() => {
    if (!account?.id || !customer?.id) return;
    createQRQueryString(account, customer).then(setBaseQRData).catch(logError);
  }, [account, customer]);

  const isKnowable = !isError && (member.status === 'known' || member.status === 'loading');
  return {
    baseQRData,
    encryptedBaseQRData: baseQRData && encryptData(baseQRData),
    isComing: isKnowable && !baseQRData,
  };
}
