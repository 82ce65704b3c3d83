/** The native module "TarvikEnv", with the environment and the build of the app. */
export type NativeEnvironment = {
  envName: string;
  appVersion: string;
  buildNumber: string;
  showDevMenu: boolean;
  /** Changes the environment. Takes effect at the next start of the app. */
  setEnv(name: string): Promise<void>;
};
