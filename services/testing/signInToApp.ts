import {
  finalizeCustomerAccountAuthorization,
  startCustomerAccountAuthorization,
} from '@/commerce/customer-account/authorization';
import type { CustomerAccountSession } from '@/commerce/customer-account/sessionStorage';
import type { Running } from './connectServices';
import { walkThroughLogin } from './walkThroughLogin';

/** Signs a customer in as the app's login screen does. */
export async function signInToApp(running: Running, email: string): Promise<CustomerAccountSession> {
  const { url } = await startCustomerAccountAuthorization();
  return finalizeCustomerAccountAuthorization(await walkThroughLogin(running, url, email));
}
