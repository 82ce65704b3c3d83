import { POINTS_TIERS, REGION_CODES, type SettingValues } from './settings';

/** The host of images. It must look public to the app; the browser requests it from the local services. */
export const IMAGE_CDN_HOST = 'cdn.corla.test';
/** The host of web pages that the retailer's staff link to. It also looks public, and leads to the local services. */
export const WEBSITE_HOST = 'www.corla.test';

/** The settings of a fresh clone. Every URL leads to a local service on this machine, and the keys work only there. */
export function localSettings(port: number): SettingValues {
  const toUrl = (host: string) => `http://${host}.localhost:${port}`;
  const toUuid = (number: number) => `00000000-0000-4000-8000-${String(number).padStart(12, '0')}`;
  const values: SettingValues = {
    PACKAGE_NAME: 'com.corla.app',
    BUILD_NUMBER: '1',
    BUILD_TYPE: 'store',
    ENV_TYPE: 'prod',
    WEB_DOMAIN: 'localhost',
    HELP_CONTACT_URL: `${toUrl('www-us')}/pages/contact`,
    RETURNS_PORTAL_URL_CA: toUrl('returns-ca'),
    RETURNS_PORTAL_URL_US: toUrl('returns-us'),
    CROSS_BORDER_HOST: 'orders.corla.test',
    DATA_REQUEST_URL: `${toUrl('www-us')}/pages/data-request-form`,
    DESSERT_REWARDS_URL: `${toUrl('www-us')}/pages/nibbet-rewards`,
    IMAGE_CDN_HOST,
    SHORT_LINK_URL: toUrl('links'),
    DRAWING_ENTRY_SALT: 'local-drawing-salt',
    MEMBER_CODE_KEY: 'local-member-key',
    VOSK_URL: toUrl('vosk'),
    VOSK_API_KEY: `${'local'.padEnd(86, '0')}==`,
    VOSK_PLATFORM_APP_ID: '500',
    ENGAGEMENT_URL: `${toUrl('engagement')}/tarvik/v1`,
    APP_BUILDER_URL: `${toUrl('app-builder')}/tarvik/v1`,
    ENGAGEMENT_EVENTS_URL: toUrl('feed-events'),
    ENGAGEMENT_IMAGE_HOST: IMAGE_CDN_HOST,
    ENGAGEMENT_APP_ID: '7',
    ENGAGEMENT_FEEDS_URL: `${toUrl('engagement')}/engagement-general/v1`,
    ENGAGEMENT_FEEDS_APP_ID: toUuid(3),
    RULES_STORY_EMPLOYEE: toUuid(200),
    WISHLIST_STORY_M: toUuid(241),
    WISHLIST_STORY_F: toUuid(242),
    WISHLIST_STORY_NONE: toUuid(243),
    SEARCHANISE_URL: toUrl('search'),
    WONDERMENT_URL: `${toUrl('tracking')}/2022-10`,
    BLUEDOT_PROJECT_ID: toUuid(1),
    FIREBASE_PROJECT_ID: 'corla-local',
    FIREBASE_APP_ID: '1:100000000001:android:0000000000000001',
    FIREBASE_API_KEY: 'A-local-'.padEnd(39, '0'),
    DATADOG_APPLICATION_ID: toUuid(2),
    DATADOG_CLIENT_TOKEN: 'pub'.padEnd(35, '0'),
    DATADOG_ENV: 'uat',
  };
  POINTS_TIERS.forEach((tier, index) => {
    values[`RULES_STORY_${tier}`] = toUuid(201 + index);
    values[`RULES_STORY_JP_${tier}`] = toUuid(211 + index);
    values[`RULES_STORY_FRIENDS_AND_FAMILY_${tier}`] = toUuid(221 + index);
    values[`RULES_STORY_FRIENDS_OF_THE_BRAND_${tier}`] = toUuid(231 + index);
  });
  REGION_CODES.forEach((region, index) => {
    const code = region.toLowerCase();
    // Canada and the rest of the world share one web site.
    const website = toUrl(`www-${region === 'CA' ? 'us' : code}`);
    values[`WEBSITE_URL_${region}`] = website;
    values[`FAQ_URL_${region}`] = `${website}/pages/faq${region === 'JP' ? '?site=app' : ''}`;
    values[`RETURNS_POLICY_URL_${region}`] = `${website}/pages/returns-exchanges`;
    values[`RETURNS_CENTER_URL_${region}`] = `${website}/pages/returns-center`;
    values[`SHOP_URL_${region}`] = toUrl(`shop-${code}`);
    values[`SHOP_ID_${region}`] = String(9001 + index);
    values[`SHOP_TOKEN_${region}`] = `a${index}`.padEnd(32, '0');
    values[`DRAWING_URL_${region}`] = toUrl(`drawing-${code}`);
    values[`DRAWING_TOKEN_${region}`] = `d${index}`.padEnd(32, '0');
    values[`CUSTOMER_ACCOUNT_CLIENT_ID_${region}`] = toUuid(100 + index);
    values[`SEARCHANISE_API_KEY_${region}`] = `search00${region}`;
    values[`WONDERMENT_SHOP_TOKEN_${region}`] = `shop${region}`.padEnd(79, '0');
    values[`WONDERMENT_DRAWING_TOKEN_${region}`] = `draw${region}`.padEnd(79, '0');
    values[`KLAVIYO_SITE_ID_${region}`] = `Site${region}`;
  });
  return values;
}
