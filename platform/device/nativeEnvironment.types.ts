/** The native module "TarvikEnv", which names the environment and the build of the app. */
export type NativeEnvironment = {
  envName: string;
  appVersion: string;
  buildNumber: string;
  showDevMenu: boolean;
  /** Changes the environment from the next start of the app on. */
  setEnv(name: string): Promise<void>;
};
