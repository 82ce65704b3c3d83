/** The values of the remote-configuration service, which change without a new build. */
export type RemoteValues = Record<string, string | boolean>;
