import type { Regional, RegionCode } from '@framework/env/config';

/* The settings of a deployment, each with its format. */

/** The tiers that are reached by points. */
export const POINTS_TIERS = ['LINEN', 'INDIGO', 'EMBER'] as const;

export const mapRegions = <T>(getValue: (region: RegionCode) => T): Regional<T> => ({
  CA: getValue('CA'),
  EU: getValue('EU'),
  GB: getValue('GB'),
  JP: getValue('JP'),
  US: getValue('US'),
});

export const REGION_CODES: readonly RegionCode[] = Object.values(mapRegions((region) => region));

export type Setting = {
  /** A description of the format for the error when the value is missing or malformed. */
  format: string;
  pattern: RegExp;
  /** True if the value may only be in the build's environment, and not in a committed file. */
  secret?: true;
  /** True if the value may be empty. */
  optional?: true;
};

const url: Setting = {
  format: 'an http(s) URL without a trailing "/"',
  pattern: /^https?:\/\/[^\s/]+(\/\S*[^\s/])?$/,
};
const urlEndingIn = (path: string): Setting => ({
  format: `an http(s) URL that ends in "${path}"`,
  pattern: new RegExp(`^https?://[^\\s/]+${path}$`),
});
const uuid: Setting = { format: 'a UUID', pattern: /^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/i };
const clientId: Setting = {
  format: 'a UUID; an older one begins with "shp_"',
  pattern: /^(shp_)?[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/i,
};
const pageUrl: Setting = { format: 'the http(s) URL of a page', pattern: /^https?:\/\/\S+$/ };
const hostName: Setting = { format: 'a host name', pattern: /^[\w.-]+$/ };
const digits: Setting = { format: 'digits', pattern: /^\d+$/ };
const storeToken: Setting = { format: '32 hexadecimal digits', pattern: /^[0-9a-f]{32}$/, secret: true };
const trackingToken: Setting = { format: '79 characters', pattern: /^\w{79}$/, secret: true };

/** Creates a setting for each suffix, with the same format. */
function perSuffix<N extends string, C extends string>(
  name: N,
  suffixes: readonly C[],
  setting: Setting,
): Record<`${N}_${C}`, Setting> {
  const entries: unknown[][] = suffixes.map((suffix) => [`${name}_${suffix}`, setting]);
  return Object.fromEntries(entries);
}

/** Creates a setting for each region: "SHOP_URL_CA" and so on. */
const perRegion = <N extends string>(name: N, setting: Setting) => perSuffix(name, REGION_CODES, setting);

const table = {
  PACKAGE_NAME: { format: 'a reverse-domain application id', pattern: /^[a-z]\w*(\.[a-z]\w*)+$/ },
  BUILD_NUMBER: { format: 'a whole number, higher with each release', pattern: /^[1-9]\d{0,8}$/ },
  BUILD_TYPE: { format: '"internal" or "store"', pattern: /^(internal|store)$/ },
  ENV_TYPE: { format: '"uat" or "prod"', pattern: /^(uat|prod)$/ },
  ...perRegion('WEBSITE_URL', url),
  WEB_DOMAIN: hostName,
  HELP_CONTACT_URL: url,
  ...perRegion('FAQ_URL', pageUrl),
  ...perRegion('RETURNS_POLICY_URL', pageUrl),
  ...perRegion('RETURNS_CENTER_URL', pageUrl),
  RETURNS_PORTAL_URL_CA: url,
  RETURNS_PORTAL_URL_US: url,
  CROSS_BORDER_HOST: hostName,
  DATA_REQUEST_URL: pageUrl,
  DESSERT_REWARDS_URL: pageUrl,
  IMAGE_CDN_HOST: hostName,
  SHORT_LINK_URL: url,
  DRAWING_ENTRY_SALT: { format: 'a text without spaces', pattern: /^\S+$/, secret: true },
  MEMBER_CODE_KEY: { format: '16 characters', pattern: /^.{16}$/, secret: true },

  ...perRegion('SHOP_URL', url),
  ...perRegion('SHOP_ID', digits),
  ...perRegion('SHOP_TOKEN', storeToken),
  ...perRegion('DRAWING_URL', url),
  ...perRegion('DRAWING_TOKEN', storeToken),
  ...perRegion('CUSTOMER_ACCOUNT_CLIENT_ID', clientId),

  VOSK_URL: url,
  VOSK_API_KEY: { format: '88 characters of Base64', pattern: /^[A-Za-z0-9+/]{86}==$/, secret: true },
  VOSK_PLATFORM_APP_ID: digits,

  ENGAGEMENT_URL: urlEndingIn('/tarvik/v1'),
  APP_BUILDER_URL: urlEndingIn('/tarvik/v1'),
  ENGAGEMENT_EVENTS_URL: url,
  ENGAGEMENT_IMAGE_HOST: hostName,
  ENGAGEMENT_APP_ID: digits,
  ENGAGEMENT_FEEDS_URL: urlEndingIn('/engagement-general/v1'),
  ENGAGEMENT_FEEDS_APP_ID: uuid,
  // The stories with the rules of each tier's membership.
  ...perSuffix('RULES_STORY', [...POINTS_TIERS, 'EMPLOYEE'], uuid),
  ...perSuffix('RULES_STORY_JP', POINTS_TIERS, uuid),
  ...perSuffix('RULES_STORY_FRIENDS_AND_FAMILY', POINTS_TIERS, uuid),
  ...perSuffix('RULES_STORY_FRIENDS_OF_THE_BRAND', POINTS_TIERS, uuid),
  // The stories for shoppers who have no favorites: menswear, womenswear, or no preference.
  ...perSuffix('WISHLIST_STORY', ['M', 'F', 'NONE'], uuid),

  SEARCHANISE_URL: url,
  ...perRegion('SEARCHANISE_API_KEY', { format: '10 letters and digits', pattern: /^\w{10}$/, secret: true }),
  WONDERMENT_URL: urlEndingIn('/2022-10'),
  ...perRegion('WONDERMENT_SHOP_TOKEN', trackingToken),
  ...perRegion('WONDERMENT_DRAWING_TOKEN', trackingToken),

  ...perRegion('KLAVIYO_SITE_ID', { format: 'six letters and digits', pattern: /^[A-Za-z0-9]{6}$/ }),
  BLUEDOT_PROJECT_ID: uuid,

  FIREBASE_PROJECT_ID: { format: 'a project name', pattern: /^[a-z][a-z\d-]+$/ },
  FIREBASE_APP_ID: { format: '"1:<project number>:android:<id>"', pattern: /^1:\d+:android:[0-9a-f]+$/ },
  FIREBASE_API_KEY: { format: '39 characters', pattern: /^A[\w-]{38}$/, secret: true },
  APP_CHECK_DEBUG_TOKEN: {
    format: 'a text without spaces, only for internal builds',
    pattern: /^\S+$/,
    secret: true,
    optional: true,
  },
  DATADOG_APPLICATION_ID: uuid,
  DATADOG_CLIENT_TOKEN: { format: '35 characters', pattern: /^\w{35}$/, secret: true },
  DATADOG_ENV: { format: 'letters, digits and "_"', pattern: /^\w+$/ },
  SENTRY_DSN: {
    format: 'a crash-report URL with its key',
    pattern: /^https:\/\/\w+@\S+\/\d+$/,
    secret: true,
    optional: true,
  },
} satisfies Record<string, Setting>;

export type SettingName = keyof typeof table;

export const settings: Record<SettingName, Setting> = table;

export type SettingValues = { [name in SettingName]?: string };

/** Returns a setting. A missing optional one is an empty string. */
export type GetSetting = (name: SettingName) => string;

/** Validates a deployment's settings. The error lists all that are missing or malformed. */
export function checkSettings(values: SettingValues): GetSetting {
  const getValue: GetSetting = (name) => values[name] ?? '';
  const problems = getSettingNames().flatMap((name) => {
    const { format, pattern, optional } = settings[name];
    const value = getValue(name);
    if (value === '') return optional ? [] : [`CORLA_${name} is missing (${format})`];
    return pattern.test(value) ? [] : [`CORLA_${name} is malformed (${format})`];
  });
  if (problems.length === 0) return getValue;
  throw new Error(`The deployment's settings are incomplete:\n  ${problems.join('\n  ')}`);
}

const isSettingName = (name: string): name is SettingName => name in settings;

export const getSettingNames = (): SettingName[] => Object.keys(settings).filter(isSettingName);
