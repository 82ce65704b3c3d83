import { useEffect, useState } from 'react';
import { listMyDrawings } from '@/backend/drawings/pages';
import { myDrawingsQuery } from '@/backend/drawings/queries';
import { ONE_DAY_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { useStoreFlag } from '@/core/store/flags';
import { isRecent, mayHoldRecent } from '@/screens/drawings/drawingLists';
import { useDefinedPages } from '@/state/query/definePagedQuery';
import { getToldWins } from './wonDrawings';

const CLAIM_TIME_MS = 7 * ONE_DAY_IN_MS;

/** Whether a win in this drawing could still be claimed. */
const isInTime = isRecent(CLAIM_TIME_MS);

/** Whether the pages after those that were read may hold a win that can still be claimed. */
export const mayHoldWin = (data: Parameters<typeof listMyDrawings>[0]): boolean =>
  mayHoldRecent(data, CLAIM_TIME_MS);

/**
 * A drawing that the member has won, and that this device has not told them of. Further wins follow each time they come
 * back to the list. `MyDrawings` reads the entries.
 */
export function useUntoldWin(isFocused: boolean) {
  const { data } = useDefinedPages(myDrawingsQuery(), { enabled: false });
  const isSilent = useStoreFlag('hideGetYourWinNotification');
  const [shownId, setShownId] = useState<string>();
  // One text, so that only another win asks again, and not each page of the list.
  const wonIds = listMyDrawings(data)
    .filter((drawing) => drawing.drawingEntry?.status === 'WON' && isInTime(drawing))
    .map(({ id }) => id)
    .join();

  useEffect(() => {
    if (!isFocused || isSilent || !wonIds) return;
    let isCurrent = true;
    getToldWins()
      .then((told) => isCurrent && setShownId(wonIds.split(',').find((id) => !told.includes(id))))
      .catch(logError);
    return () => {
      isCurrent = false;
    };
  }, [isFocused, isSilent, wonIds]);

  return { close: () => setShownId(undefined), wonId: shownId };
}
