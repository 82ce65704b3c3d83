import { useRef, useState } from 'react';
import { useRedeemMomentMutation } from '@/backend/loyalty/queries/moments';
import { logError } from '@/core/logging/console';
import { useNavigator } from '@/navigation/navigator';
import { requestPreciseLocation } from '@/state/permissions/permissions';

export type CheckIn = {
  id: string;
  redeemable: boolean | null;
  unlocked: boolean | null;
};

/** What a press on a moment does: the member checks in where they are, and reads the story once it is unlocked. */
export function useCheckIn({ id, redeemable, unlocked }: CheckIn) {
  const { push } = useNavigator();
  const { isError, isPending, mutateAsync: redeem } = useRedeemMomentMutation();
  const [isLocationNeeded, setLocationNeeded] = useState(false);
  const isBusy = useRef(false);
  const showMoment = () => push(`/id/moment/${id}`);

  const checkIn = async () => {
    setLocationNeeded(false);
    if (!(await requestPreciseLocation())) setLocationNeeded(true);
    else if (await redeem(id)) showMoment();
  };
  /** A second press must not check in again: the refusal would be shown for a check-in that counted. */
  const checkInOnce = async () => {
    if (isBusy.current) return;
    isBusy.current = true;
    await checkIn().catch(logError);
    isBusy.current = false;
  };
  const press = () => {
    if (unlocked) return showMoment();
    if (isLocationNeeded) {
      setLocationNeeded(false);
      return push('/account/app-settings');
    }
    if (redeemable) void checkInOnce();
  };
  return { hasFailed: isError, isLocationNeeded, isPending, press };
}
