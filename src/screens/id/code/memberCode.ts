import { content } from '@framework/env/env';
import { extractNumericId } from '@framework/storefront-api/ids';
import { ecb } from '@noble/ciphers/aes.js';
import { utf8ToBytes } from '@noble/ciphers/utils.js';
import { getUniqueId } from '@platform/device/device';
import { useEffect, useState } from 'react';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { toISOString } from '@/core/dates/operations';
import { getServiceTime } from '@/core/dates/serviceTime';
import { logError } from '@/core/logging/console';
import { useMember } from '@/customer/account/useMember';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';

/** Returns the content of a member's code. The stores' scanners expect unescaped values. */
export async function createQRQueryString(
  account: CustomerAccount,
  membership: Pick<VoskCustomer, 'id' | 'totalLoyaltyPoints'>,
): Promise<string> {
  const datetime = toISOString(getServiceTime());
  const deviceId = await getUniqueId();
  const pairs = [
    ['email', account.emailAddress?.emailAddress],
    ['shopifyCustomerId', extractNumericId(account.id)],
    ['voskCustomerId', membership.id],
    ['firstName', account.firstName],
    ['lastName', account.lastName],
    ['loyaltyPoints', membership.totalLoyaltyPoints],
    ['datetime', datetime],
    ['deviceId', deviceId],
  ];
  return pairs.map(([name, value]) => `${name}=${value ?? ''}`).join('&');
}

const KEY_LENGTH = 16;

/** Encrypts a text in the fixed format that the stores' scanners expect. Returns undefined without a valid key. */
export function encryptData(text: string): string | undefined {
  const key = utf8ToBytes(content.memberCodeKey);
  if (key.length !== KEY_LENGTH) {
    logError(new Error('The key of the member code has the wrong length.'));
    return undefined;
  }
  return btoa(String.fromCharCode(...ecb(key).encrypt(utf8ToBytes(text))));
}

/** Returns the content of the member's code, and updates it when the member's data changes. */
export function useQRData() {
  const member = useMember();
  const account = member.status === 'known' ? member.account : undefined;
  const { data: membership, failureCount } = useVoskCustomerQuery();
  const [baseQRData, setBaseQRData] = useState<string>();
  const [hasFailed, setFailed] = useState(false);

  useEffect(() => {
    if (!account?.id || !membership?.id) return;
    createQRQueryString(account, membership)
      .then(setBaseQRData)
      .catch((error) => {
        logError(error);
        setFailed(true);
      });
  }, [account, membership]);

  const isMember = member.status === 'known' || member.status === 'loading';
  return {
    /** The content before encryption, for codes that add more to it. */
    baseQRData,
    encryptedBaseQRData: baseQRData && encryptData(baseQRData),
    /** Whether the content is still being created. */
    isLoading: isMember && !baseQRData && !hasFailed && failureCount === 0,
  };
}
