import { getValidCustomerAccountAccessToken } from '@/commerce/customer-account/session';
import { logError } from '@/core/logging/console';

/** Whether the device keeps somebody signed in; a session that can't be read or renewed is none. */
export async function hasSession(): Promise<boolean> {
  try {
    return Boolean(await getValidCustomerAccountAccessToken());
  } catch (error) {
    logError(error);
    return false;
  }
}
