import { useEffect, useState } from 'react';
import { listMyDrawings } from '@/backend/drawings/pages';
import { myDrawingsQuery } from '@/backend/drawings/queries';
import { ONE_DAY_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { useStoreFlag } from '@/core/store/flags';
import type { DrawingReduced } from '@/records/loyalty/records.generated';
import { useDefinedPages } from '@/state/query/definePagedQuery';
import { getToldWins } from './wonDrawings';

const CLAIM_TIME_MS = 7 * ONE_DAY_IN_MS;

const isClaimable = ({ endAt }: DrawingReduced): boolean =>
  endAt === null || Date.now() <= new Date(endAt).getTime() + CLAIM_TIME_MS;

/** The latest drawing that the member has won, unless this device has told them already. */
export function useUntoldWin() {
  const { data } = useDefinedPages(myDrawingsQuery(), { enabled: false });
  const isSilent = useStoreFlag('hideGetYourWinNotification');
  const [shownId, setShownId] = useState<string>();
  const won = listMyDrawings(data).find(({ drawingEntry }) => drawingEntry?.status === 'WON');

  useEffect(() => {
    if (isSilent || !won || !isClaimable(won)) return;
    let isCurrent = true;
    getToldWins()
      .then((told) => isCurrent && !told.includes(won.id) && setShownId(won.id))
      .catch(logError);
    return () => {
      isCurrent = false;
    };
  }, [isSilent, won]);

  return { close: () => setShownId(undefined), wonId: shownId };
}
