import { JSDOM } from 'jsdom';
import {
  finalizeCustomerAccountAuthorization,
  startCustomerAccountAuthorization,
} from '@/commerce/customer-account/authorization';
import type { CustomerAccountSession } from '@/commerce/customer-account/storedSession';
import type { TestServices } from './connectServices';

/** Reads the form of a page that submits itself, such as the one that ends another customer's session. */
function readForm(page: string): [address: string, options: RequestInit] {
  const [form] = new JSDOM(page).window.document.forms;
  if (!form?.action) throw new Error(`The login page did not lead on: ${page}`);
  const inputs = [...form.querySelectorAll('input')];
  const body = new URLSearchParams(inputs.map(({ name, value }) => [name, value]));
  return [form.action, { method: 'POST', body }];
}

/**
 * Signs a customer in on the login page, and returns the URL that leads back to the app. The cookies are those of the
 * browser that shows the page, in which another customer may still be signed in.
 */
export async function walkThroughLogin(
  { fetch: sendRequest, setValue }: TestServices,
  loginPage: string,
  email: string,
  cookies = new Map<string, string>(),
): Promise<string> {
  await setValue('customer', email);
  let url = loginPage;
  let options: RequestInit = {};
  while (url.startsWith('http')) {
    const cookie = [...cookies].map((pair) => pair.join('=')).join('; ');
    const response = await sendRequest(url, { ...options, headers: { cookie } });
    for (const line of response.headers.getSetCookie()) {
      const [, name = '', value = ''] = /^([^=]+)=([^;]*)/.exec(line) ?? [];
      cookies.set(name, value);
    }
    const next = response.headers.get('location');
    [url, options] = next ? [new URL(next, url).href, {}] : readForm(await response.text());
  }
  return url;
}

/** Signs a customer in as the app's login screen does. */
export async function authorizeCustomer(
  services: TestServices,
  email: string,
): Promise<CustomerAccountSession> {
  const url = await startCustomerAccountAuthorization();
  return finalizeCustomerAccountAuthorization(await walkThroughLogin(services, url, email));
}
