import type { RegionCode } from '@framework/env/config';

/** Every setting of a deployment, with the form that its value must have. */

export const REGION_CODES: readonly RegionCode[] = ['CA', 'EU', 'GB', 'JP', 'US'];

export type Setting = {
  /** What the value is, in words: shown when it is missing or malformed. */
  form: string;
  pattern: RegExp;
  /** Comes from the build's environment, never from a committed file. */
  secret?: true;
  /** May be empty. */
  optional?: true;
};

const address: Pick<Setting, 'form' | 'pattern'> = {
  form: 'an http(s) address without a closing "/"',
  pattern: /^https?:\/\/[^\s/]+(\/[^\s]*[^\s/])?$/,
};
const uuid: Pick<Setting, 'form' | 'pattern'> = {
  form: 'a UUID',
  pattern: /^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/i,
};
const digits: Pick<Setting, 'form' | 'pattern'> = { form: 'digits', pattern: /^\d+$/ };

const perRegion = (name: string, setting: Setting): Record<string, Setting> =>
  Object.fromEntries(REGION_CODES.map((region) => [`${name}_${region}`, setting]));

export const settings: Record<string, Setting> = {
  PACKAGE_NAME: { form: 'a reverse-domain application id', pattern: /^[a-z]\w*(\.[a-z]\w*)+$/ },
  BUILD_TYPE: { form: '"internal" or "store"', pattern: /^(internal|store)$/ },
  ENV_TYPE: { form: '"uat" or "prod"', pattern: /^(uat|prod)$/ },
  APPLE_APP_ID: digits,
  APP_CHECK_DEBUG_TOKEN: { form: 'a debug token', pattern: /^\S+$/, secret: true, optional: true },
  SENTRY_DSN: {
    form: 'a crash-report DSN',
    pattern: /^https:\/\/\w+@\S+\/\d+$/,
    secret: true,
    optional: true,
  },
  IMAGE_CDN_HOST: { form: 'a host name', pattern: /^[\w.-]+$/ },
  DRAWING_ENTRY_SALT: { form: 'a text', pattern: /^\S+$/, secret: true },
  MEMBER_CODE_KEY: { form: '16 characters', pattern: /^.{16}$/, secret: true },

  BLUEDOT_PROJECT_ID: uuid,
  CMS_ENVIRONMENT: digits,
  CMS_PROPERTY_ID: digits,
  CMS_TOKEN: { form: 'a signed token of three parts', pattern: /^[\w-]+\.[\w-]+\.[\w-]+$/, secret: true },
  DATADOG_APPLICATION_ID: uuid,
  DATADOG_CLIENT_TOKEN: { form: '35 characters', pattern: /^\w{35}$/, secret: true },
  DATADOG_ENV: { form: 'a label', pattern: /^\w+$/ },
  KLAVIYO_URL: address,
  ...perRegion('KLAVIYO_SITE_ID', { form: 'six letters and digits', pattern: /^[A-Za-z0-9]{6}$/ }),

  ENGAGEMENT_URL: address,
  ENGAGEMENT_APP_ID: { form: 'a short numeric id', pattern: /^\d+$/ },
  ENGAGEMENT_API_KEY: { form: '"Bearer " and a token', pattern: /^Bearer \w+$/, secret: true },
  ENGAGEMENT_FEEDS_URL: address,
  ENGAGEMENT_FEEDS_APP_ID: uuid,
  ENGAGEMENT_LEGACY_APP_ID: uuid,
  ENGAGEMENT_LEGACY_API_KEY: { form: '30 letters and digits', pattern: /^\w{30}$/, secret: true },

  VOSK_URL: address,
  VOSK_API_KEY: { form: '88 characters of Base64', pattern: /^[A-Za-z0-9+/]{86}==$/, secret: true },
  VOSK_PLATFORM_APP_ID: digits,

  SEARCHANISE_URL: address,
  ...perRegion('SEARCHANISE_API_KEY', { form: '10 letters and digits', pattern: /^\w{10}$/, secret: true }),
  ...perRegion('SHOP_URL', address),
  ...perRegion('SHOP_ID', digits),
  ...perRegion('SHOP_TOKEN', { form: '32 hexadecimal digits', pattern: /^[0-9a-f]{32}$/, secret: true }),
  ...perRegion('DRAWING_URL', address),
  ...perRegion('DRAWING_STORE_CODE', { form: 'a short code', pattern: /^[\w-]+$/ }),
  ...perRegion('DRAWING_TOKEN', { form: '32 hexadecimal digits', pattern: /^[0-9a-f]{32}$/, secret: true }),
  ...perRegion('CUSTOMER_ACCOUNT_CLIENT_ID', uuid),
  ...perRegion('WEBSITE_URL', address),

  WONDERMENT_URL: address,
  ...perRegion('WONDERMENT_SHOP_TOKEN', { form: '79 characters', pattern: /^\w{79}$/, secret: true }),
  ...perRegion('WONDERMENT_DRAWING_TOKEN', { form: '79 characters', pattern: /^\w{79}$/, secret: true }),
};

export type SettingValues = Record<string, string | undefined>;

/** Refuses an incomplete set of values, naming every setting that is missing or malformed. */
export function checkSettings(values: SettingValues): void {
  const problems = Object.entries(settings).flatMap(([name, { form, pattern, optional }]) => {
    const value = values[name] ?? '';
    if (value === '') return optional ? [] : [`CORLA_${name} is missing (${form})`];
    return pattern.test(value) ? [] : [`CORLA_${name} is malformed (${form})`];
  });
  if (problems.length > 0)
    throw new Error(`The deployment's settings are incomplete:\n  ${problems.join('\n  ')}`);
}
