/*
 * Builds one line of text from the account and membership passed in, the service time and the
 * device's ID.
 */
import { extractNumericId } from '@framework/storefront-api/ids';
import { getUniqueId } from '@platform/device/device';
import { toISOString } from '@/core/dates/operations';
import { getServiceTime } from '@/core/dates/serviceTime';
import type { VoskCustomer } from '@/records/loyalty/records.generated';
import type { CustomerAccount } from '@/records/shop/CustomerAccount';

/** The text of a member's code, for the scanners in the stores. They take the values without any escaping. */
export async function createQRQueryString(
  account: CustomerAccount,
  customer: Pick<VoskCustomer, 'id' | 'totalLoyaltyPoints'>,
): Promise<string> {
  const datetime = toISOString(getServiceTime());
  const deviceId = await getUniqueId();
  // The order here is the order in the text, since the pairs are joined as they stand.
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
  // `??` replaces just null and undefined, so a missing last name gives `lastName=` and a balance
  // of 0 stays 0.
  return pairs.map(([name, value]) => `${name}=${value ?? ''}`).join('&');
}
