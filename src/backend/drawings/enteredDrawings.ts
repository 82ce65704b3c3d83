import { runExclusive } from '@framework/storage/runExclusive';
import { getVoskCustomerId } from '@/backend/client/secureItems';
import { add, isBefore, toISOString } from '@/core/dates';
import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { logError } from '@/core/logging/console';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';

/** What was entered on this device a moment ago: the back-end takes a while to list an entry. */

const KEY = AsyncStorageKeys.EnteredDrawings;
const MINUTES_KEPT = 5;

export type EnteredDrawingRecord = {
  /** Empty while the app didn't know the customer. */
  voskCustomerId: string;
  drawingId: string;
  sizeName: string;
  expiresAt: string;
};

const isRecordList = g.array(
  g.object({
    voskCustomerId: g.string(),
    drawingId: g.string(),
    sizeName: g.string(),
    expiresAt: g.string(),
  }),
);

async function readCurrent(): Promise<EnteredDrawingRecord[]> {
  const records = parseJSON(await getStorageValue(KEY), isRecordList, { ignoreError: true }) ?? [];
  const now = new Date();
  const current = records.filter(({ expiresAt }) => isBefore(now, expiresAt));
  if (current.length < records.length) await setStorageValue(KEY, current);
  return current;
}

const change = (edit: (records: EnteredDrawingRecord[]) => EnteredDrawingRecord[]): Promise<void> =>
  runExclusive(KEY, async () => setStorageValue(KEY, edit(await readCurrent())));

/** Of one customer, or of everybody. */
export async function getEnteredDrawings(voskCustomerId?: string): Promise<EnteredDrawingRecord[]> {
  const records = await runExclusive(KEY, readCurrent);
  return voskCustomerId ? records.filter((record) => record.voskCustomerId === voskCustomerId) : records;
}

export const addEnteredDrawing = (
  voskCustomerId: string,
  drawingId: string,
  sizeName: string,
): Promise<void> =>
  change((records) => [
    ...records,
    {
      voskCustomerId,
      drawingId,
      sizeName,
      expiresAt: toISOString(add(new Date(), MINUTES_KEPT, 'minutes')),
    },
  ]);

export const removeEnteredDrawing = (voskCustomerId: string, drawingId: string): Promise<void> =>
  change((records) =>
    records.filter((record) => record.voskCustomerId !== voskCustomerId || record.drawingId !== drawingId),
  );

/** Whether the customer has entered a drawing, as far as the device or the back-end knows. */
export async function getEnteredDrawingStatus(
  voskCustomerId: string | undefined,
  drawing: { id: string; drawingEntry?: object | null },
): Promise<boolean> {
  const records = await getEnteredDrawings(voskCustomerId);
  return records.some(({ drawingId }) => drawingId === drawing.id) || Boolean(drawing.drawingEntry);
}

/**
 * Tells which drawings the customer has entered on this device a moment ago. Once the back-end knows an entry, the
 * device's own record of it is not needed.
 */
export async function readJustEntered() {
  const customerId = await getVoskCustomerId();
  const records = await getEnteredDrawings(customerId);
  const ids = new Set(records.map(({ drawingId }) => drawingId));
  return ({ drawingEntry, id }: { drawingEntry: object | null; id: string }): boolean => {
    if (!ids.has(id)) return false;
    if (drawingEntry && customerId) removeEnteredDrawing(customerId, id).catch(logError);
    return true;
  };
}
