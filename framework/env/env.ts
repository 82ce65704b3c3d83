import deployment from '@deployment';
import { nativeEnvironment } from '@platform/device/nativeEnvironment';
import type { EnvConfig } from './config';

export const { envs } = deployment;

// An app update may have removed the environment that was selected on this device.
const selectedEnv = envs[nativeEnvironment.envName];
/** The current environment's name. The default is "store", as in "app store". */
export const envName = selectedEnv ? nativeEnvironment.envName : 'store';

/** The current environment's settings. A switch takes effect on the next start. */
export const env: EnvConfig = selectedEnv ?? envs.store;

export const { appVersion, buildNumber, setEnv, showDevMenu } = nativeEnvironment;

/** Fixed values that depend on the deployment but not on the region. */
export const { content } = deployment;
