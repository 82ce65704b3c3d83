import type { Attestation, AttestationProvider } from './attestation.types';
import { record } from './recorded';

export async function initAttestation(
  provider: AttestationProvider,
  _debugToken: string,
): Promise<Attestation> {
  record('attestation', 'initAttestation', provider);
  return { getToken: async () => 'browser-attestation-token' };
}
