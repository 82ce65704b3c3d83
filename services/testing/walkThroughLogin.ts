import type { Running } from './startServices';

/** Signs a customer in on the login page, and returns the address that leads back to the app. */
export async function walkThroughLogin(
  { ask, setValue }: Running,
  loginPage: string,
  email: string,
): Promise<string> {
  await setValue('customer', email);
  const cookies = new Map<string, string>();
  let address = loginPage;
  while (address.startsWith('http')) {
    const cookie = [...cookies].map((pair) => pair.join('=')).join('; ');
    const response = await ask(address, { headers: { cookie } });
    for (const line of response.headers.getSetCookie()) {
      const [, name = '', value = ''] = /^([^=]+)=([^;]*)/.exec(line) ?? [];
      cookies.set(name, value);
    }
    const next = response.headers.get('location');
    if (!next) throw new Error(`The login page did not lead on: ${await response.text()}`);
    address = new URL(next, address).href;
  }
  return address;
}
