import type { EnvConfig } from '@framework/env/config';
import { type GetSetting, mapRegions } from './settings';

const API_PATH = '/api/2026-04/graphql.json';

/** Creates the app's environment record from a deployment's settings. */
export function createEnvConfig(get: GetSetting): EnvConfig {
  return {
    _packageName: get('PACKAGE_NAME'),
    _urlScheme: 'corla',
    _buildType: get('BUILD_TYPE'),
    _envType: get('ENV_TYPE'),
    // Only in internal builds, since anybody with this token passes the attestation on any device.
    appCheckDebugToken: get('BUILD_TYPE') === 'internal' ? get('APP_CHECK_DEBUG_TOKEN') : '',
    appBuilder: { baseURL: get('APP_BUILDER_URL') },
    bluedot: { projectId: get('BLUEDOT_PROJECT_ID') },
    dataSource: {
      vosk: mapRegions((region) => ({
        domain: `${get('VOSK_URL')}/api/graphql`,
        headers: {
          origin: `${get('VOSK_URL')}/api`,
          'Corla-Shop-Domain': new URL(get(`SHOP_URL_${region}`)).host,
          'Corla-Api-Key': get('VOSK_API_KEY'),
        },
      })),
      shopify: {
        drawing: mapRegions((region) => ({
          baseUrl: get(`DRAWING_URL_${region}`),
          domain: get(`DRAWING_URL_${region}`) + API_PATH,
          storefrontAccessToken: get(`DRAWING_TOKEN_${region}`),
        })),
        shop: mapRegions((region) => ({
          baseUrl: get(`SHOP_URL_${region}`),
          domain: get(`SHOP_URL_${region}`) + API_PATH,
          metaobjectsVoskKey: `app--${get('VOSK_PLATFORM_APP_ID')}--`,
          storefrontAccessToken: get(`SHOP_TOKEN_${region}`),
          searchanise: { baseURL: get('SEARCHANISE_URL'), apiKey: get(`SEARCHANISE_API_KEY_${region}`) },
        })),
      },
      shopifyCustomerAccount: mapRegions((region) => ({
        oauthClientId: get(`CUSTOMER_ACCOUNT_CLIENT_ID_${region}`),
        oauthRedirectUri: `shop.${get(`SHOP_ID_${region}`)}.app://callback`,
      })),
      wonderment: {
        drawing: mapRegions((region) => ({
          accessToken: get(`WONDERMENT_DRAWING_TOKEN_${region}`),
          baseUrl: get('WONDERMENT_URL'),
        })),
        shop: mapRegions((region) => ({
          accessToken: get(`WONDERMENT_SHOP_TOKEN_${region}`),
          baseUrl: get('WONDERMENT_URL'),
        })),
      },
    },
    engagement: {
      appId: get('ENGAGEMENT_APP_ID'),
      baseURL: get('ENGAGEMENT_URL'),
      eventsURL: get('ENGAGEMENT_EVENTS_URL'),
      imageHost: get('ENGAGEMENT_IMAGE_HOST'),
    },
    engagementFeeds: { appId: get('ENGAGEMENT_FEEDS_APP_ID'), baseURL: get('ENGAGEMENT_FEEDS_URL') },
    corla: { baseUrl: mapRegions((region) => get(`WEBSITE_URL_${region}`)) },
    klaviyo: { siteId: mapRegions((region) => get(`KLAVIYO_SITE_ID_${region}`)) },
    dataDog: {
      clientToken: get('DATADOG_CLIENT_TOKEN'),
      env: get('DATADOG_ENV'),
      applicationId: get('DATADOG_APPLICATION_ID'),
    },
    sentryDSN: get('SENTRY_DSN'),
  };
}
