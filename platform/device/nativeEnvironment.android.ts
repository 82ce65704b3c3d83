import * as Application from 'expo-application';
import Constants from 'expo-constants';
import { File, Paths } from 'expo-file-system';
import type { NativeEnvironment } from './nativeEnvironment.types';

// In a file and not in the key-value store, since the name must be read synchronously.
const envNameFile = new File(Paths.document, 'env-name');

export const nativeEnvironment: NativeEnvironment = {
  envName: envNameFile.exists ? envNameFile.textSync() : 'store',
  appVersion: Application.nativeApplicationVersion ?? '',
  buildNumber: Application.nativeBuildVersion ?? '',
  showDevMenu: Constants.expoConfig?.extra?.showDevMenu === true,
  async setEnv(name) {
    envNameFile.write(name);
  },
};
