import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { logError } from '@/core/logging/console';
import { accountSelector } from '@/state/selectors/account';
import { encryptData } from './encryptData';
import { createQRQueryString } from './memberText';

/** The text of the member's code, made anew whenever what it tells of them has changed. */
export function useQRData() {
  const account = useSelector(accountSelector);
  const { data: customer } = useVoskCustomerQuery();
  const [baseQRData, setBaseQRData] = useState<string>();

  useEffect(() => {
    if (!account?.id || !customer?.id) return;
    createQRQueryString(account, customer).then(setBaseQRData).catch(logError);
  }, [account, customer]);

  return { baseQRData, encryptedBaseQRData: baseQRData && encryptData(baseQRData) };
}
