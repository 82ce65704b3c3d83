import { useEffect, useState } from 'react';
import { listMyDrawings } from '@/backend/drawings/pages';
import { drawingQuery, myDrawingsQuery } from '@/backend/drawings/queries';
import type { DrawingDetails } from '@/backend/drawings/requestDrawing';
import { ONE_DAY_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { useStoreFlag } from '@/core/store/flags';
import { isOpenOrEndedWithin } from '@/screens/drawings/drawingLists';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { getSeenWins } from './wonDrawings';

const CLAIM_TIME_MS = 7 * ONE_DAY_IN_MS;

/** Returns whether a win in this drawing could still be claimed. */
const isClaimable = isOpenOrEndedWithin(CLAIM_TIME_MS);

/**
 * Returns the first of these drawings that loads and that the member has won. If none does, the first one is loaded
 * again on the next visit.
 */
function useFirstLoadedWin(ids: readonly string[]): DrawingDetails | undefined {
  const [failedIds, setFailedIds] = useState<readonly string[]>([]);
  const id = ids.find((candidate) => !failedIds.includes(candidate)) ?? ids[0];
  const { data, isError, isFetching } = useDefinedQuery(drawingQuery(id), { enabled: id !== undefined });
  const won = data && data.id === id && data.drawingEntry?.status === 'WON' ? data : undefined;
  const hasFailed = !won && (isError || (data !== undefined && !isFetching));
  if (id && hasFailed && !failedIds.includes(id)) setFailedIds([...failedIds, id]);
  return won;
}

/**
 * Returns a drawing that the member has won, and hasn't been notified of on this device. Further wins follow each time
 * they return to the list. `MyDrawings` loads the entries.
 */
export function useUnseenWin(isFocused: boolean) {
  const { data } = useDefinedPagedQuery(myDrawingsQuery(), { enabled: false });
  const isDismissed = useStoreFlag('hideGetYourWinNotification');
  const [unseenIds, setUnseenIds] = useState<readonly string[]>([]);
  // Joined into a string, so that the effect below runs only for another win, not for each loaded page.
  const wonIds = listMyDrawings(data)
    .filter((drawing) => drawing.drawingEntry?.status === 'WON' && isClaimable(drawing))
    .map(({ id }) => id)
    .join();

  useEffect(() => {
    if (!isFocused || isDismissed || !wonIds) return;
    let isCurrent = true;
    getSeenWins()
      .then((seenIds) => isCurrent && setUnseenIds(wonIds.split(',').filter((id) => !seenIds.includes(id))))
      .catch(logError);
    return () => {
      isCurrent = false;
    };
  }, [isFocused, isDismissed, wonIds]);

  return { close: () => setUnseenIds([]), won: useFirstLoadedWin(unseenIds) };
}
