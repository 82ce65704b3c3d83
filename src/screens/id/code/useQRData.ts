import { useEffect, useState } from 'react';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { logError } from '@/core/logging/console';
import { useMember } from '@/customer/account/useMember';
import { createQRQueryString } from './createQRQueryString';
import { encryptData } from './encryptData';

/** Returns the content of the member's code, and updates it when the member's data changes. */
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
    /** The content before encryption, for codes that add more to it. */
    baseQRData,
    encryptedBaseQRData: baseQRData && encryptData(baseQRData),
    /** Whether the content is still being created. */
    isLoading: isMember && !baseQRData && !hasFailed && failureCount === 0,
  };
}
