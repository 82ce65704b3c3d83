import { useEffect, useState } from 'react';
import { listMyDrawings } from '@/backend/drawings/pages';
import { myDrawingsQuery } from '@/backend/drawings/queries';
import { ONE_DAY_IN_MS } from '@/core/constants';
import { getServiceTime } from '@/core/dates/serviceTime';
import { logError } from '@/core/logging/console';
import { useStoreFlag } from '@/core/store/flags';
import type { DrawingReduced } from '@/records/loyalty/records.generated';
import { useDefinedPages } from '@/state/query/definePagedQuery';
import { getToldWins } from './wonDrawings';

const CLAIM_TIME_MS = 7 * ONE_DAY_IN_MS;

const isClaimable = ({ drawingEntry, endAt }: DrawingReduced): boolean =>
  drawingEntry?.status === 'WON' &&
  (endAt === null || getServiceTime() <= new Date(endAt).getTime() + CLAIM_TIME_MS);

/** A drawing that the member has won, and that this device has not told them of. */
export function useUntoldWin() {
  const { data } = useDefinedPages(myDrawingsQuery(), { enabled: false });
  const isSilent = useStoreFlag('hideGetYourWinNotification');
  const [shownId, setShownId] = useState<string>();
  // One text, so that only another win asks again, and not each page of the list.
  const wonIds = listMyDrawings(data)
    .filter(isClaimable)
    .map(({ id }) => id)
    .join();

  useEffect(() => {
    if (isSilent || !wonIds) return;
    let isCurrent = true;
    getToldWins()
      .then((told) => isCurrent && setShownId(wonIds.split(',').find((id) => !told.includes(id))))
      .catch(logError);
    return () => {
      isCurrent = false;
    };
  }, [isSilent, wonIds]);

  return { close: () => setShownId(undefined), wonId: shownId };
}
