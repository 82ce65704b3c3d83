import type { Deployment } from '@framework/env/config';
import { IMAGE_CDN_HOST, localSettings } from './local';
import { createRecord } from './record';
import { checkSettings, type SettingValues, settings } from './settings';

const APP_VERSION = '1.0.0';
const DEFAULT_PORT = 4010;

/** The port of the local services, on which the addresses of the local deployment depend. */
export const servicesPort = (environment: SettingValues) =>
  Number(environment.CORLA_SERVICES_PORT ?? DEFAULT_PORT);

/**
 * The deployment that the build's environment asks for: the local one, or with CORLA_DEPLOYMENT set, the one
 * whose settings stand in the environment as CORLA_<name>.
 */
export function createDeployment(environment: SettingValues): { name: string; deployment: Deployment } {
  const port = servicesPort(environment);
  const name = environment.CORLA_DEPLOYMENT ?? 'local';
  const isLocal = name === 'local';
  const values = isLocal
    ? localSettings(port)
    : Object.fromEntries(Object.keys(settings).map((key) => [key, environment[`CORLA_${key}`]]));
  checkSettings(values);
  const deployment: Deployment = {
    envs: { store: createRecord(values) },
    content: {
      imageCdnHost: values.IMAGE_CDN_HOST ?? '',
      drawingEntrySalt: values.DRAWING_ENTRY_SALT ?? '',
      memberCodeKey: values.MEMBER_CODE_KEY ?? '',
    },
    browser: {
      envName: 'store',
      appVersion: APP_VERSION,
      buildNumber: '1',
      showDevMenu: environment.CORLA_SHOW_DEV_MENU === '1',
      remoteConfigUrl: `http://config.localhost:${port}/remote-config`,
      servedLocally: isLocal ? { [`https://${IMAGE_CDN_HOST}`]: `http://cdn.localhost:${port}` } : {},
    },
  };
  return { name: isLocal ? `local-${port}` : name, deployment };
}
