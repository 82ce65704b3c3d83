import { useState } from 'react';
import { useRedeemMomentMutation } from '@/backend/loyalty/queries/moments';
import { logError } from '@/core/logging/console';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { useAction } from '@/navigation/page/useAction';
import { requestPreciseLocation } from '@/state/permissions/permissions';

export type CheckIn = {
  id: string;
  redeemable: boolean | null;
  unlocked: boolean | null;
};

/** Handles a press on a moment: checks the member in, or opens the story of an unlocked moment. */
export function useCheckIn({ id, redeemable, unlocked }: CheckIn) {
  const { push } = useNavigator();
  const { isError, isPending, mutateAsync: redeem } = useRedeemMomentMutation();
  const [isLocationNeeded, setLocationNeeded] = useState(false);
  const showMoment = () => push(`/id/moment/${id}`);

  const checkIn = useAction(
    'check-in',
    async () => {
      const isAllowed = await requestPreciseLocation();
      setLocationNeeded(!isAllowed);
      // The card itself tells of a failure.
      return isAllowed ? redeem(id).catch(logError) : undefined;
    },
    (moment) => moment && showMoment(),
  );
  const press = () => {
    if (unlocked) return showMoment();
    if (isLocationNeeded) {
      setLocationNeeded(false);
      return push('/account/app-settings');
    }
    if (redeemable) checkIn.handleOnPress();
  };
  return { hasFailed: isError, isLocationNeeded, isPending, press };
}
