/** App attestation: proves to the services that a request comes from the real app. */
export type AttestationProvider = 'debug' | 'playIntegrity';

export type Attestation = {
  /** Null when the service gives none. With `force` it makes a new one in place of one that it still holds. */
  getToken(force: boolean): Promise<string | null>;
};
