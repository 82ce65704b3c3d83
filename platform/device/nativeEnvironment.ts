/*
 * Takes the environment and build from the deployment's settings, but prefers an environment name
 * stored in the browser.
 */
import deployment from '@deployment';
import type { NativeEnvironment } from './nativeEnvironment.types';

const ENV_NAME_KEY = 'corla-env-name';

const { envName, appVersion, buildNumber, showDevMenu } = deployment.browser;

export const nativeEnvironment: NativeEnvironment = {
  envName: localStorage.getItem(ENV_NAME_KEY) ?? envName,
  appVersion,
  buildNumber,
  showDevMenu,
  async setEnv(name) {
    // Leaves `envName` unchanged, since that was read when the module loaded.
    localStorage.setItem(ENV_NAME_KEY, name);
  },
};
