import { useEffect, useState } from 'react';
import { listMyDrawings } from '@/backend/drawings/pages';
import { drawingQuery, myDrawingsQuery } from '@/backend/drawings/queries';
import type { DrawingDetails } from '@/backend/drawings/readDrawing';
import { ONE_DAY_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { useStoreFlag } from '@/core/store/flags';
import { isRecent } from '@/screens/drawings/drawingLists';
import { useDefinedPages } from '@/state/query/definePagedQuery';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { getSeenWins } from './wonDrawings';

const CLAIM_TIME_MS = 7 * ONE_DAY_IN_MS;

/** Whether a win in this drawing could still be claimed. */
const isInTime = isRecent(CLAIM_TIME_MS);

/** The first of these drawings that can be shown as won. If none can, the first one is read again on return. */
function useFirstReadable(ids: readonly string[]): DrawingDetails | undefined {
  const [failed, setFailed] = useState<readonly string[]>([]);
  const id = ids.find((candidate) => !failed.includes(candidate)) ?? ids[0];
  const { data, isError, isFetching } = useDefinedQuery(drawingQuery(id), { enabled: id !== undefined });
  const won = data && data.id === id && data.drawingEntry?.status === 'WON' ? data : undefined;
  const hasFailed = !won && (isError || (data !== undefined && !isFetching));
  if (id && hasFailed && !failed.includes(id)) setFailed([...failed, id]);
  return won;
}

/**
 * A drawing that the member has won, and that this device has not told them of. Further wins follow each time they come
 * back to the list. `MyDrawings` reads the entries.
 */
export function useUnseenWin(isFocused: boolean) {
  const { data } = useDefinedPages(myDrawingsQuery(), { enabled: false });
  const isSilent = useStoreFlag('hideGetYourWinNotification');
  const [untold, setUntold] = useState<readonly string[]>([]);
  // One text, so that only another win asks again, and not each page of the list.
  const wonIds = listMyDrawings(data)
    .filter((drawing) => drawing.drawingEntry?.status === 'WON' && isInTime(drawing))
    .map(({ id }) => id)
    .join();

  useEffect(() => {
    if (!isFocused || isSilent || !wonIds) return;
    let isCurrent = true;
    getSeenWins()
      .then((told) => isCurrent && setUntold(wonIds.split(',').filter((id) => !told.includes(id))))
      .catch(logError);
    return () => {
      isCurrent = false;
    };
  }, [isFocused, isSilent, wonIds]);

  return { close: () => setUntold([]), won: useFirstReadable(untold) };
}
