import { useEffect, useState } from 'react';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { logError } from '@/core/logging/console';
import { useMember } from '@/customer/account/useMember';
import { encryptData } from './encryptData';
import { createQRQueryString } from './memberText';

/** The text of the member's code, made again whenever the member's data changes. */
export function useQRData() {
  const member = useMember();
  const account = member.status === 'known' ? member.customer : undefined;
  const { data: customer, failureCount } = useVoskCustomerQuery();
  const [baseQRData, setBaseQRData] = useState<string>();
  const [hasFailed, setFailed] = useState(false);

  useEffect(() => {
    if (!account?.id || !customer?.id) return;
    createQRQueryString(account, customer)
      .then(setBaseQRData)
      .catch((error) => {
        logError(error);
        setFailed(true);
      });
  }, [account, customer]);

  const isMember = member.status === 'known' || member.status === 'loading';
  return {
    baseQRData,
    encryptedBaseQRData: baseQRData && encryptData(baseQRData),
    /** Whether the text is still being made. */
    isComing: isMember && !baseQRData && !hasFailed && failureCount === 0,
  };
}
