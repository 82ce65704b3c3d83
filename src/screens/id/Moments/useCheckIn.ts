import { useState } from 'react';
import { useRedeemMomentMutation } from '@/backend/loyalty/queries/moments';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { logError } from '@/core/logging/console';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { useAction } from '@/navigation/page/useAction';
import type { Moment } from '@/records/loyalty/records.generated';
import { locationPermission, RESULTS } from '@/state/permissions/permissions';

/** Rethrows refusals for the toast. Other failures are shown on the card. */
function rethrowRefusal(error: unknown): void {
  if (error instanceof ExplainedError) throw error;
  logError(error);
}

/**
 * Handles a press on a moment: checks the member in, or opens the story if the moment is unlocked. Only the back-end
 * decides whether the member is close enough, since the app's position may be missing or outdated.
 */
export function useCheckIn({ id, unlocked }: Pick<Moment, 'id' | 'unlocked'>) {
  const { push } = useNavigator();
  const { error, isPending, mutateAsync: redeem } = useRedeemMomentMutation();
  const [isLocationNeeded, setLocationNeeded] = useState(false);
  const showMoment = () => push(`/id/moment/${id}`);

  const checkIn = useAction(
    'check-in',
    async () => {
      const isAllowed = (await locationPermission.request()) === RESULTS.GRANTED;
      setLocationNeeded(!isAllowed);
      return isAllowed ? redeem(id).catch(rethrowRefusal) : undefined;
    },
    (moment) => moment && showMoment(),
  );
  const press = () => {
    if (unlocked) return showMoment();
    if (isLocationNeeded) {
      setLocationNeeded(false);
      return push('/account/app-settings');
    }
    checkIn.handleOnPress();
  };
  return {
    hasFailed: error !== null && !(error instanceof ExplainedError),
    isLocationNeeded,
    isPending,
    press,
  };
}
