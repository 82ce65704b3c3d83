/** The selected environment and the build of the app. */
export type NativeEnvironment = {
  /** The selected environment. The default is "store", as in "app store". */
  envName: string;
  appVersion: string;
  buildNumber: string;
  showDevMenu: boolean;
  /** Changes the environment. Takes effect at the next start of the app. */
  setEnv(name: string): Promise<void>;
};
