/** App attestation: proves to the services that a request comes from the real app. */
export type AttestationProvider = 'debug' | 'playIntegrity';

export type Attestation = {
  /** Returns a token, or null if the service has none. With `force` a new token replaces the current one. */
  getToken(force: boolean): Promise<string | null>;
};
