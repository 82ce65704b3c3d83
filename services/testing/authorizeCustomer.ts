import {
  finalizeCustomerAccountAuthorization,
  startCustomerAccountAuthorization,
} from '@/commerce/customer-account/authorization';
import type { CustomerAccountSession } from '@/commerce/customer-account/storedSession';
import type { TestServices } from './connectServices';
import { walkThroughLogin } from './walkThroughLogin';

/** Signs a customer in as the app's login screen does. */
export async function authorizeCustomer(
  services: TestServices,
  email: string,
): Promise<CustomerAccountSession> {
  const url = await startCustomerAccountAuthorization();
  return finalizeCustomerAccountAuthorization(await walkThroughLogin(services, url, email));
}
