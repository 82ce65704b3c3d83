import deployment from '@deployment';
import { nativeEnvironment } from '@platform/device/nativeEnvironment';
import type { NativeEnvironment } from '@platform/device/nativeEnvironment.types';
import type { EnvConfig } from './config';

const LINKING_ERROR =
  "The environment package doesn't seem to be linked. Make sure that you rebuilt the app after installing the package, and that it does not run inside a generic development client.";

const native: NativeEnvironment =
  nativeEnvironment ??
  new Proxy({} as NativeEnvironment, {
    get() {
      throw new Error(LINKING_ERROR);
    },
  });

export const { envs } = deployment;

// An app update may have removed the environment that was selected on this device.
const selectedEnv = envs[native.envName];
/** The current environment's name. The default is "store", as in "app store". */
export const envName = selectedEnv ? native.envName : 'store';

/** The current environment's settings. A switch takes effect on the next start. */
export const env: EnvConfig = selectedEnv ?? envs.store;

export const { appVersion, buildNumber } = native;

export const { showDevMenu } = native;

export const setEnv = (name: string): Promise<void> => native.setEnv(name);

/** Fixed values that depend on the deployment but not on the region. */
export const { content } = deployment;
