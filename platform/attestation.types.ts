/** App attestation: proves to the services that a request comes from the real app. */
export type AttestationProvider = 'debug' | 'playIntegrity';
export type Attestation = { getToken(): Promise<string> };
