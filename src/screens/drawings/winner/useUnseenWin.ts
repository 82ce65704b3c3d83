import { runExclusive } from '@framework/storage/runExclusive';
import { useEffect, useState } from 'react';
import { listMyDrawings } from '@/backend/drawings/pages';
import { drawingQuery, myDrawingsQuery } from '@/backend/drawings/queries';
import type { DrawingDetails } from '@/backend/drawings/requestDrawing';
import { ONE_DAY_IN_MS } from '@/core/constants';
import { isStringArray } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { logError } from '@/core/logging/console';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';
import { useStoreFlag } from '@/core/store/flags';
import { isOpenOrEndedWithin } from '@/screens/drawings/drawingLists';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { useDefinedQuery } from '@/state/query/defineQuery';

/** The wins that the member has been notified of on this device. */
const KEY = AsyncStorageKeys.WonDrawings;

const getSeenWins = async (): Promise<string[]> =>
  parseJSON(await getStorageValue(KEY), isStringArray, { ignoreError: true }) ?? [];

const storeSeenWin = (drawingId: string): Promise<void> =>
  runExclusive(KEY, async () => setStorageValue(KEY, [...new Set([...(await getSeenWins()), drawingId])]));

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

  const won = useFirstLoadedWin(unseenIds);
  const close = () => setUnseenIds([]);
  const markSeenAndClose = () => {
    if (won) storeSeenWin(won.id).catch(logError);
    close();
  };
  return { close, markSeenAndClose, won };
}
