import { ENTRY_CHECKOUT_TOKEN_KEY, ENTRY_HASH_KEY } from '@/core/constants';

/** Attributes of cart lines whose values prove that the shopper may buy what a drawing gave out. */
const ATTRIBUTES = [ENTRY_CHECKOUT_TOKEN_KEY, ENTRY_HASH_KEY];

/** Names under which secrets travel: as headers, parameters, variables or members of a body. */
const NAMES = [
  ...ATTRIBUTES,
  'Access-Token',
  'Authorization',
  'Corla-Api-Key',
  'X-Shopify-Storefront-Access-Token',
  'X-Shopify-Customer-Access-Token',
  'X-Wonderment-Access-Token',
  'Cookie',
  'Set-Cookie',
  'apiKey',
  'accessToken',
  'access_token',
  'customerAccessToken',
  'customer_access_token',
  'shopifyCustomerAccessToken',
  'refreshToken',
  'refresh_token',
  'idToken',
  'id_token',
  'id_token_hint',
  'code_verifier',
  'password',
  'vaultId',
];

const names = NAMES.join('|');
const attributes = ATTRIBUTES.join('|');

/** Each pattern keeps what stands before the secret that it finds. */
const secretsInText = [
  // The queries of addresses, and forms. Only there does a "code" sign somebody in.
  new RegExp(String.raw`((?:^|[?&])(?:${names}|code)=)[^&#\s"]+`, 'gi'),
  // JSON, also where it is cut off or quoted in another JSON text, which puts backslashes before its quotation marks.
  new RegExp(
    String.raw`((\\*)"(?:(?:${names})\2"|(?:${attributes})\2"\s*,\s*\2"value\2")\s*:\s*\2").*?(?=(?<!\\)\2"|$)`,
    'gis',
  ),
  // The lines of an HTTP header.
  new RegExp(`^((?:${names}):).+$`, 'gim'),
];
const anySecret = new RegExp(`${names}|code=`, 'i');
const secretNames = new Set(NAMES.map((name) => name.toLowerCase()));

export const isSecretName = (name: string): boolean => secretNames.has(name.toLowerCase());

export function stripText(text: string): string {
  if (!anySecret.test(text)) return text;
  return secretsInText.reduce((stripped, secret) => stripped.replace(secret, '$1'), text);
}
