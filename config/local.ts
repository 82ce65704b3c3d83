import { REGION_CODES, type SettingValues } from './settings';

/**
 * The deployment of a fresh clone: every address is a local service on loopback. Its keys open nothing else;
 * the local services accept exactly these.
 */
export function localSettings(port: number): SettingValues {
  const at = (host: string) => `http://${host}.localhost:${port}`;
  const values: SettingValues = {
    PACKAGE_NAME: 'com.corla.app',
    BUILD_TYPE: 'store',
    ENV_TYPE: 'prod',
    APPLE_APP_ID: '1000000001',
    IMAGE_CDN_HOST: IMAGE_CDN_HOST,
    DRAWING_ENTRY_SALT: 'local-drawing-salt',
    MEMBER_CODE_KEY: 'local-member-key',
    BLUEDOT_PROJECT_ID: '00000000-0000-4000-8000-000000000001',
    CMS_ENVIRONMENT: '1',
    CMS_PROPERTY_ID: '1',
    CMS_TOKEN: 'local.cms.token',
    DATADOG_APPLICATION_ID: '00000000-0000-4000-8000-000000000002',
    DATADOG_CLIENT_TOKEN: 'pub'.padEnd(35, '0'),
    DATADOG_ENV: 'uat',
    KLAVIYO_URL: `${at('marketing')}/client`,
    ENGAGEMENT_URL: `${at('engagement')}/tarvik/v1`,
    ENGAGEMENT_APP_ID: '7',
    ENGAGEMENT_API_KEY: `Bearer ${'local'.padEnd(50, '0')}`,
    ENGAGEMENT_FEEDS_URL: `${at('engagement')}/engagement-general/v1`,
    ENGAGEMENT_FEEDS_APP_ID: '00000000-0000-4000-8000-000000000003',
    ENGAGEMENT_LEGACY_APP_ID: '00000000-0000-4000-8000-000000000004',
    ENGAGEMENT_LEGACY_API_KEY: 'local'.padEnd(30, '0'),
    VOSK_URL: at('vosk'),
    VOSK_API_KEY: `${'local'.padEnd(86, '0')}==`,
    VOSK_PLATFORM_APP_ID: '500',
    SEARCHANISE_URL: at('search'),
    WONDERMENT_URL: `${at('tracking')}/2022-10`,
  };
  REGION_CODES.forEach((region, index) => {
    const code = region.toLowerCase();
    Object.assign(values, {
      [`KLAVIYO_SITE_ID_${region}`]: `Site${region}`,
      [`SEARCHANISE_API_KEY_${region}`]: `search00${region}`,
      [`SHOP_URL_${region}`]: at(`shop-${code}`),
      [`SHOP_ID_${region}`]: String(9001 + index),
      [`SHOP_TOKEN_${region}`]: `a${index}`.padEnd(32, '0'),
      [`DRAWING_URL_${region}`]: at(`drawing-${code}`),
      [`DRAWING_STORE_CODE_${region}`]: `drawing-${code}`,
      [`DRAWING_TOKEN_${region}`]: `d${index}`.padEnd(32, '0'),
      [`CUSTOMER_ACCOUNT_CLIENT_ID_${region}`]: `00000000-0000-4000-8000-00000000010${index}`,
      // Canada and the rest of the world share one web site.
      [`WEBSITE_URL_${region}`]: at(`www-${region === 'CA' ? 'us' : code}`),
      [`WONDERMENT_SHOP_TOKEN_${region}`]: `shop${region}`.padEnd(79, '0'),
      [`WONDERMENT_DRAWING_TOKEN_${region}`]: `draw${region}`.padEnd(79, '0'),
    });
  });
  return values;
}

/** Picture addresses must look public to the app; the browser asks the local services for them. */
export const IMAGE_CDN_HOST = 'cdn.corla.test';
