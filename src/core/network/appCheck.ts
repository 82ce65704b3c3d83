import { env } from '@framework/env/env';
import { initAttestation } from '@platform/vendors/attestation';
import type { Attestation } from '@platform/vendors/attestation.types';
import { isInternalBuild } from '@/core/constants';

/** Proves to the services that a request comes from the real app; undefined while no proof is available. */
export let appCheckInstance: Attestation | undefined;

export async function startAttestation(): Promise<void> {
  appCheckInstance = await initAttestation(
    isInternalBuild ? 'debug' : 'playIntegrity',
    env.appCheckDebugToken,
  );
}
