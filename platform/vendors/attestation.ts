import { getString } from '@platform/vendors/remoteConfig';
import type { Attestation, AttestationProvider } from './attestation.types';
import { record } from './recorded';

/** The remote-configuration value that decides about the browser's token: a text, "none", "failure" or "silence". */
const SETTING = 'browser_attestation';
/** The value that says for how many hours a token is valid. */
const HOURS = 'browser_attestation_hours';

/** Makes a token in the service's form. Its signature is the given text. */
function createToken(signature: string): string {
  const iat = Math.floor(Date.now() / 1000);
  const exp = iat + Number(getString(HOURS) || 1) * 3600;
  return [...[{ alg: 'none' }, { exp, iat }].map((part) => btoa(JSON.stringify(part))), signature].join('.');
}

/** A stand-in for the attestation service, which does not serve browsers. */
async function getToken(force: boolean): Promise<string | null> {
  record('attestation', 'getToken', force);
  const setting = getString(SETTING) || 'browser-attestation-token';
  if (setting === 'failure') throw new Error('The attestation service failed.');
  if (setting === 'silence') return new Promise(() => {});
  return setting === 'none' ? null : createToken(setting);
}

export async function initAttestation(
  provider: AttestationProvider,
  _debugToken: string,
): Promise<Attestation> {
  record('attestation', 'initAttestation', provider);
  return { getToken };
}
