/** The remote-configuration service: values that change without a new build. */
export type RemoteValues = Record<string, string | boolean>;
