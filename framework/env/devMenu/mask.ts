/** Stands for a secret's value, and tells nothing of it. */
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

/** Used as a replacer by `JSON.stringify`; shows of an empty secret that it is empty. */
export const maskSecret = (field: string, value: unknown): unknown =>
  SECRET_FIELDS.includes(field) && value !== '' ? MASK : value;
