/** Shown instead of a secret. Its fixed length doesn't reveal the secret's length. */
export const MASK = '••••••••';

const SECRET_FIELDS = [
  'appCheckDebugToken',
  'apiKey',
  'Corla-Api-Key',
  'storefrontAccessToken',
  'accessToken',
  'clientToken',
  'sentryDSN',
];

/** A replacer for `JSON.stringify` that masks secrets, but not empty ones, so that missing settings are visible. */
export const maskSecret = (field: string, value: unknown): unknown =>
  SECRET_FIELDS.includes(field) && value !== '' ? MASK : value;
