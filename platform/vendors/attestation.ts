import { getString } from '@platform/vendors/remoteConfig';
import type { Attestation, AttestationProvider } from './attestation.types';
import { record } from './recorded';

/** The remote-configuration value that decides about the browser's token: a text, "none", "failure" or "silence". */
const SETTING = 'browser_attestation';

/** A stand-in for the attestation service, which does not serve browsers. */
async function getToken(force: boolean): Promise<string | null> {
  record('attestation', 'getToken', force);
  const setting = getString(SETTING) || 'browser-attestation-token';
  if (setting === 'failure') throw new Error('The attestation service failed.');
  if (setting === 'silence') return new Promise(() => {});
  return setting === 'none' ? null : setting;
}

export async function initAttestation(
  provider: AttestationProvider,
  _debugToken: string,
): Promise<Attestation> {
  record('attestation', 'initAttestation', provider);
  return { getToken };
}
