import { awaitPause, getPause, startPause, toService } from '@framework/http/pauses';
import { wasCutOff } from '@/core/changes/isOutcomeUnknown';
import { ONE_MINUTE_IN_MS, ONE_SECOND_IN_MS } from '@/core/constants';
import { during } from '@/core/session/session';
import { ensureSingleFlight } from './ensureSingleFlight';

const FIRST_PAUSE_MS = 1.5 * ONE_SECOND_IN_MS;
const LONGEST_PAUSE_MS = 2 * ONE_MINUTE_IN_MS;
/** A failure this long after the last one has another cause. */
const NEW_AFTER_MS = 5 * ONE_MINUTE_IN_MS;
/** How long a request waits for the end of a pause. A longer one lets it fail at once, since some can do without a token. */
const PATIENCE_MS = 2 * ONE_SECOND_IN_MS;

/**
 * Renews tokens for all requests that need them. Calls during a renewal share it. After one that has failed they share a
 * pause, which grows with each further refusal, and is as long as the service at the address wants it to be. It stays short
 * while there is no answer: once the connection is back, the shopper waits for a token.
 */
export function shareRenewal<T>(renew: () => Promise<T>, findAddress: () => Promise<string | undefined>) {
  const key = {};
  let last = { at: Number.NEGATIVE_INFINITY, error: undefined as unknown, pause: 0 };
  /** Whether the last renewal is known to have failed. */
  let isNoted = false;

  /**
   * Notes that a renewal has failed, or that the service refuses the new token as well. All requests of a screen may meet
   * that at once, which counts as one failure.
   */
  async function noteFailure(error: unknown): Promise<void> {
    if (isNoted) return;
    isNoted = true;
    const at = performance.now();
    const isNew = at - last.at > NEW_AFTER_MS || wasCutOff(error);
    const pause = isNew ? FIRST_PAUSE_MS : Math.min(2 * last.pause, LONGEST_PAUSE_MS);
    last = { at, error, pause };
    const address = await findAddress();
    startPause(key, Math.max(pause, address ? getPause(toService(address)) : 0));
  }

  const run = ensureSingleFlight(async () => {
    if (!(await during(awaitPause(key, PATIENCE_MS)))) throw last.error;
    isNoted = false;
    try {
      return await renew();
    } catch (error) {
      await noteFailure(error);
      throw error;
    }
  });
  return { noteFailure, renew: run };
}
