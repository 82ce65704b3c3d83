import type { Deployment } from '@framework/env/config';
import { version } from '../package.json';
import { createContent } from './content';
import { createEnvConfig } from './envConfig';
import { listSites } from './intentFilters';
import { IMAGE_CDN_HOST, localSettings, WEBSITE_HOST } from './local';
import {
  checkSettings,
  type GetSetting,
  getSettingNames,
  REGION_CODES,
  type SettingValues,
} from './settings';

const LOCAL = 'local';
const DEFAULT_PORT = 4010;

/** A process's environment, such as `process.env`. */
export type Environment = Record<string, string | undefined>;

/** Returns the port of the local services, which the URLs of the local deployment contain. */
export const servicesPort = (environment: Environment): number =>
  Number(environment.CORLA_SERVICES_PORT ?? DEFAULT_PORT);

/** Returns the local service's URL for each public one. The public URLs of shops have no port. */
function getLocalUrls(get: GetSetting, port: number): Record<string, string> {
  const shops = REGION_CODES.map((region) => get(`SHOP_URL_${region}`));
  return {
    [`https://${IMAGE_CDN_HOST}`]: `http://cdn.localhost:${port}`,
    [`https://${WEBSITE_HOST}`]: get('WEBSITE_URL_US'),
    ...Object.fromEntries(shops.map((shop) => [`https://${new URL(shop).hostname}`, shop])),
  };
}

const readSettings = (environment: Environment): SettingValues =>
  Object.fromEntries(getSettingNames().map((name) => [name, environment[`CORLA_${name}`]]));

/** Refuses settings without a deployment name. Otherwise a release could be built with local URLs. */
function requireDeploymentName(environment: Environment): void {
  if (environment.CORLA_DEPLOYMENT) return;
  const names = getSettingNames().filter((name) => environment[`CORLA_${name}`]);
  if (names.length === 0) return;
  throw new Error(
    `CORLA_DEPLOYMENT is missing, though ${names.length} settings of a deployment are set (CORLA_${names[0]} …). ` +
      `Set it to the deployment's name, or to "${LOCAL}" for the local services.`,
  );
}

/** Creates the settings file that the Firebase packages of the Android build read. */
function createGoogleServices(get: GetSetting) {
  const appId = get('FIREBASE_APP_ID');
  return {
    project_info: { project_number: appId.split(':')[1], project_id: get('FIREBASE_PROJECT_ID') },
    client: [
      {
        client_info: {
          mobilesdk_app_id: appId,
          android_client_info: { package_name: get('PACKAGE_NAME') },
        },
        oauth_client: [],
        api_key: [{ current_key: get('FIREBASE_API_KEY') }],
        services: { appinvite_service: { other_platform_oauth_client: [] } },
      },
    ],
    configuration_version: '1',
  };
}

/**
 * Creates the deployment for a build: the local one, or the one whose name is in CORLA_DEPLOYMENT and whose settings
 * are in the environment as CORLA_<name>. Different builds get different names.
 */
export function createDeployment(environment: Environment) {
  requireDeploymentName(environment);
  const port = servicesPort(environment);
  const requested = environment.CORLA_DEPLOYMENT || LOCAL;
  const isLocal = requested === LOCAL;
  const showDevMenu = environment.CORLA_SHOW_DEV_MENU === '1';
  const get = checkSettings(isLocal ? localSettings(port) : readSettings(environment));
  const store = createEnvConfig(get);
  const deployment: Deployment = {
    envs: { store },
    content: createContent(get),
    browser: {
      envName: 'store',
      appVersion: version,
      buildNumber: get('BUILD_NUMBER'),
      showDevMenu,
      remoteConfigUrl: isLocal ? `http://config.localhost:${port}/remote-config` : undefined,
      localUrls: isLocal ? getLocalUrls(get, port) : {},
      sites: listSites(store),
    },
  };
  return {
    name: [requested, isLocal && port, showDevMenu && 'menu'].filter(Boolean).join('-'),
    deployment,
    googleServices: createGoogleServices(get),
  };
}
