import { runExclusive } from '@framework/storage/runExclusive';
import { isStringArray } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';

/* Stores on this device which wins the member has been notified of. */

const KEY = AsyncStorageKeys.WonDrawings;

export const getSeenWins = async (): Promise<string[]> =>
  parseJSON(await getStorageValue(KEY), isStringArray, { ignoreError: true }) ?? [];

export const storeSeenWin = (drawingId: string): Promise<void> =>
  runExclusive(KEY, async () => setStorageValue(KEY, [...new Set([...(await getSeenWins()), drawingId])]));
