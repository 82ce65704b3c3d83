/** The native module "TarvikEnv": which environment the app runs in, and which build it is. */
export type NativeEnvironment = {
  envName: string;
  appVersion: string;
  buildNumber: string;
  showDevMenu: boolean;
  /** Takes effect at the next start of the app. */
  setEnv(name: string): Promise<void>;
};
