/*
 * Joins a member's account, membership, device ID and the service time into one line of name=value
 * pairs in a fixed order.
 */
import { extractNumericId } from '@framework/storefront-api/ids';
import { getUniqueId } from '@platform/device/device';
import { toISOString } from '@/core/dates/operations';
import { getServiceTime } from '@/core/dates/serviceTime';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';

/** Returns the content of a member's code. The stores' scanners expect unescaped values. */
export async function createQRQueryString(
  account: CustomerAccount,
  customer: Pick<VoskCustomer, 'id' | 'totalLoyaltyPoints'>,
): Promise<string> {
  // Read before the wait for the device ID, so the time is that of the call.
  const datetime = toISOString(getServiceTime());
  const deviceId = await getUniqueId();
  const pairs = [
    ['email', account.emailAddress?.emailAddress],
    ['shopifyCustomerId', extractNumericId(account.id)],
    ['voskCustomerId', customer.id],
    ['firstName', account.firstName],
    ['lastName', account.lastName],
    ['loyaltyPoints', customer.totalLoyaltyPoints],
    ['datetime', datetime],
    ['deviceId', deviceId],
  ];
  // A null or undefined value leaves `email=` with its name in place, while 0 points still give
  // `loyaltyPoints=0`.
  return pairs.map(([name, value]) => `${name}=${value ?? ''}`).join('&');
}
