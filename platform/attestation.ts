import { getString } from '@platform/remoteConfig';
import type { Attestation, AttestationProvider } from './attestation.types';
import { record } from './recorded';

/** The remote-configuration value by which a browser is told its token: a text, "none", "failure" or "silence". */
const SETTING = 'browser_attestation';

/** No service attests a browser: it has what it is told to have. */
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
