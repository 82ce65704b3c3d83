import { runExclusive } from '@framework/storage/runExclusive';
import { DRAWING_VALID_TIME } from '@/core/constants';
import { isBefore, toISOString } from '@/core/dates/operations';
import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { getLocale } from '@/core/locale/access';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';
import { omitKeys } from '@/core/utilities/records';
import { defineQuery } from '@/state/query/defineQuery';
import { invalidateQueries } from '@/state/query/invalidateQueries';

/**
 * Remembers on the device which drawings its members have entered, since the back-end may take long to list an entry.
 * This keeps members from paying for a second one. A record is kept until the back-end lists the entry, or the drawing
 * is over.
 */

export type EntryOwner = { voskCustomerId: string; drawingId: string };

export type EntryCart = { id: string; checkoutUrl: string };

export type EnteredDrawingRecord = EntryOwner & {
  sizeName: string;
  /** The end of the drawing. */
  expiresAt: string;
  /** The cart of an entry that is not paid for yet, as far as the app knows. */
  cart?: EntryCart;
};

const isRecordList = g.array(
  g.object({
    voskCustomerId: g.string(),
    drawingId: g.string(),
    sizeName: g.string(),
    expiresAt: g.string(),
    cart: g.object({ id: g.string(), checkoutUrl: g.string() }).optional(),
  }),
);

type Records = readonly EnteredDrawingRecord[];

const { EnteredDrawings } = AsyncStorageKeys;

/** Each region has a back-end and a drawings store of its own. */
const getKey = async () => `${EnteredDrawings}-${(await getLocale()).region}`;

/** The records that the device could not write. They count while the app runs. */
let unwritten: Records | undefined;

/** Looks on the device each time, since another tab may have noted an entry. */
async function readCurrent(): Promise<Records> {
  const stored =
    unwritten ?? parseJSON(await getStorageValue(await getKey()), isRecordList, { ignoreError: true });
  const now = new Date();
  return (stored ?? []).filter(({ expiresAt }) => isBefore(now, expiresAt));
}

const readRecords = () => runExclusive(EnteredDrawings, readCurrent);

const ENTERED_HERE = ['vosk', 'drawings', 'entered-here'];

async function change(edit: (records: Records) => Records): Promise<void> {
  await runExclusive(EnteredDrawings, async () => {
    const [key, records] = [await getKey(), edit(await readCurrent())];
    const text = JSON.stringify(records);
    await setStorageValue(key, text);
    unwritten = (await getStorageValue(key)) === text ? undefined : records;
  });
  await invalidateQueries(ENTERED_HERE);
}

const isOf =
  ({ drawingId, voskCustomerId }: EntryOwner) =>
  (record: EntryOwner) =>
    record.drawingId === drawingId && record.voskCustomerId === voskCustomerId;

const without = (records: Records, owner: EntryOwner) => records.filter((record) => !isOf(owner)(record));

const keep = (record: Omit<EnteredDrawingRecord, 'expiresAt'>, endAt: string | null | undefined) => {
  const expiresAt = endAt ?? toISOString(new Date(Date.now() + DRAWING_VALID_TIME));
  return change((records) => [...without(records, record), { ...record, expiresAt }]);
};

/** The drawings that a member has entered on this device; none without a member. */
export const getEnteredDrawings = async (voskCustomerId: string | undefined): Promise<Records> =>
  (await readRecords()).filter((record) => record.voskCustomerId === voskCustomerId && !record.cart);

/** Remembers an entry. `endAt` is the drawing's end. */
export const addEnteredDrawing = (
  voskCustomerId: string,
  drawingId: string,
  sizeName: string,
  endAt?: string | null,
): Promise<void> => keep({ voskCustomerId, drawingId, sizeName }, endAt);

export async function removeEnteredDrawing(voskCustomerId: string, drawingId: string): Promise<void> {
  const owner = { voskCustomerId, drawingId };
  if ((await readRecords()).some(isOf(owner))) await change((records) => without(records, owner));
}

/** Whether the member has entered a drawing, as far as the device or the back-end knows. */
export const getEnteredDrawingStatus = async (
  voskCustomerId: string | undefined,
  { drawingEntry, id }: { id: string; drawingEntry?: object | null },
): Promise<boolean> =>
  Boolean(drawingEntry) ||
  (await getEnteredDrawings(voskCustomerId)).some(({ drawingId }) => drawingId === id);

/** The cart of the last checkout for an entry, unless it was paid for. */
export const getEntryCart = async (owner: EntryOwner): Promise<EntryCart | undefined> =>
  (await readRecords()).find(isOf(owner))?.cart;

export const keepEntryCart = (owner: EntryOwner, cart: EntryCart, endAt: string | null): Promise<void> =>
  keep({ ...owner, sizeName: '', cart }, endAt);

/** Notes that the entry in the member's cart was paid for. */
export const keepPayment = (owner: EntryOwner): Promise<void> =>
  change((records) => records.map((record) => (isOf(owner)(record) ? omitKeys(record, ['cart']) : record)));

/** The ids of the drawings that a member has entered on this device. */
export const enteredHereQuery = defineQuery((voskCustomerId: string | undefined) => ({
  key: [...ENTERED_HERE, voskCustomerId],
  fetch: async () => (await getEnteredDrawings(voskCustomerId)).map(({ drawingId }) => drawingId),
}));
