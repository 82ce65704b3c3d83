import { getString } from '@platform/vendors/remoteConfig';
import type { Attestation, AttestationProvider } from './attestation.types';
import { recordCall } from './recordedCalls';

/** The remote-configuration key for the token's signature, or for a test: "none", "failure" or "silence". */
const TOKEN_KEY = 'browser_attestation';
/** The remote-configuration key for the token's lifetime in hours. */
const LIFETIME_KEY = 'browser_attestation_hours';

/** Creates a token in the service's format. Its signature is the given text. */
function createToken(signature: string): string {
  const iat = Math.floor(Date.now() / 1000);
  const exp = iat + Number(getString(LIFETIME_KEY) || 1) * 3600;
  return [...[{ alg: 'none' }, { exp, iat }].map((part) => btoa(JSON.stringify(part))), signature].join('.');
}

/** A fake of the attestation service, which does not support browsers. */
async function getToken(force: boolean): Promise<string | null> {
  recordCall('attestation', 'getToken', force);
  const setting = getString(TOKEN_KEY) || 'browser-attestation-token';
  if (setting === 'failure') throw new Error('The attestation service failed.');
  if (setting === 'silence') return new Promise(() => {});
  return setting === 'none' ? null : createToken(setting);
}

export async function initAttestation(
  provider: AttestationProvider,
  _debugToken: string,
): Promise<Attestation> {
  recordCall('attestation', 'initAttestation', provider);
  return { getToken };
}
