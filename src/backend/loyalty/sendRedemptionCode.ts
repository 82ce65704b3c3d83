import { renewToken } from '@/backend/client/accessToken';
import { getCoordinates } from '@/backend/client/getCoordinates';
import { requestVosk } from '@/backend/client/requestVosk';
import { offerRedemptionMutation } from '@/backend/loyalty/queries/offers.documents';
import { PROPAGATION_DELAY_MS } from '@/backend/sendVoskMutation';
import { isOutcomeUnknown } from '@/core/changes/isOutcomeUnknown';
import { NoResponseError } from '@/core/changes/NoResponseError';
import { queueChange } from '@/core/changes/queueChange';
import { sendAndVerify } from '@/core/changes/sendAndVerify';
import { logError } from '@/core/logging/console';
import { duringSession } from '@/core/session/session';
import { delayedInvalidateQueries } from '@/state/query/invalidateQueries';

/** Refetches the lists that a redeemed code may have changed. */
const refetchAfterRedemption = () =>
  void delayedInvalidateQueries(
    PROPAGATION_DELAY_MS,
    ['vosk', 'activities'],
    ['vosk', 'clean-out'],
    ['vosk', 'early-access'],
    ['vosk', 'exclusive-access'],
    ['vosk', 'exclusive-content'],
    ['vosk', 'icon'],
    ['vosk', 'initial-loyalty-1'],
    ['vosk', 'initial-loyalty-2'],
    ['vosk', 'offer'],
  );

async function send(code: string) {
  try {
    // Some codes are valid only at the member's current location.
    const response = await requestVosk(offerRedemptionMutation, { code }, { updateLocation: true });
    refetchAfterRedemption();
    return response;
  } catch (error) {
    if (isOutcomeUnknown(error)) refetchAfterRedemption();
    throw error;
  }
}

/**
 * Sends a code to the loyalty back-end, only once: it could refuse the code the second time, and has no query for its
 * outcome. If the response comes late, the next attempt with this code gets it.
 */
export async function sendRedemptionCode(code: string) {
  const change = {
    changeKey: `code ${code}`,
    values: { code },
    isOneTime: true,
    send: () => send(code),
    readOutcome: async () => undefined,
  };
  // Not part of the press's timeout, since the device may need long.
  await duringSession(getCoordinates(true).catch(logError));
  try {
    return await queueChange('code', async (withinTimeout) => {
      await renewToken(withinTimeout);
      return sendAndVerify(change, withinTimeout);
    });
  } catch (error) {
    // The back-end may have redeemed the code, though its request is still pending.
    if (error instanceof NoResponseError) refetchAfterRedemption();
    throw error;
  }
}
