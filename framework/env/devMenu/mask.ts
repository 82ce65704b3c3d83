/** Replaces a secret's value. Its length says nothing about the secret. */
export const MASK = '••••••••';

const SECRET_FIELDS = [
  'appCheckDebugToken',
  'cmsToken',
  'apiKey',
  'Corla-Api-Key',
  'storefrontAccessToken',
  'accessToken',
  'clientToken',
  'sentryDSN',
];

/** Masks secrets in `JSON.stringify`. An empty secret stays empty, so that a missing setting can be seen. */
export const maskSecret = (field: string, value: unknown): unknown =>
  SECRET_FIELDS.includes(field) && value !== '' ? MASK : value;
