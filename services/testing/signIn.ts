import { createHash } from 'node:crypto';
import { localSettings } from '@config/local';
import type { RegionCode } from '@framework/env/config';
import type { Running } from './startServices';

const settings = localSettings(0);

/** Signs a customer in at a region's identity service, and gives their access token. */
export async function signIn(
  { ask, at, setValue }: Running,
  region: RegionCode,
  email: string,
): Promise<string> {
  const client_id = settings[`CUSTOMER_ACCOUNT_CLIENT_ID_${region}`] ?? '';
  const redirect_uri = `shop.${settings[`SHOP_ID_${region}`]}.app://callback`;
  const discovery = `${at(`shop-${region.toLowerCase()}`)}/.well-known/openid-configuration`;
  const { authorization_endpoint, token_endpoint } = await (await ask(discovery)).json();
  const code_verifier = 'verifier'.padEnd(64, '0');
  const query = new URLSearchParams({
    client_id,
    redirect_uri,
    response_type: 'code',
    scope: 'openid email customer-account-api:full',
    state: 'state',
    nonce: 'nonce',
    code_challenge: createHash('sha256').update(code_verifier).digest('base64url'),
    code_challenge_method: 'S256',
  });
  await setValue('customer', email);
  const cookies = new Map<string, string>();
  let address = `${authorization_endpoint}?${query}`;
  while (!address.startsWith(redirect_uri)) {
    const cookie = [...cookies].map((pair) => pair.join('=')).join('; ');
    const response = await ask(address, { headers: { cookie } });
    for (const line of response.headers.getSetCookie()) {
      const [, name = '', value = ''] = /^([^=]+)=([^;]*)/.exec(line) ?? [];
      cookies.set(name, value);
    }
    address = new URL(response.headers.get('location') ?? '', address).href;
  }
  const code = new URL(address).searchParams.get('code') ?? '';
  const body = new URLSearchParams({
    grant_type: 'authorization_code',
    client_id,
    redirect_uri,
    code,
    code_verifier,
  });
  const { access_token } = await (await ask(token_endpoint, { method: 'POST', body })).json();
  return access_token;
}
