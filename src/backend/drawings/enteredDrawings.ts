import { runExclusive } from '@framework/storage/runExclusive';
import { DRAWING_VALID_TIME, ONE_DAY_IN_MS } from '@/core/constants';
import { isBefore, toISOString } from '@/core/dates/operations';
import { getServiceTime } from '@/core/dates/serviceTime';
import { REGION } from '@/core/enums/regions';
import { type Guarded, g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { getLocale } from '@/core/locale/getLocale';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';
import { defineQuery } from '@/state/query/defineQuery';
import { invalidateQueries } from '@/state/query/invalidateQueries';

/*
 * Stores on the device which drawings its members have entered, since the back-end may take long to list an entry. This
 * prevents members from paying for a second one. A record stays until the back-end lists the entry, for a day at most:
 * an entry that is not listed by then was never made. The record of a cart stays until a day after the drawing's end,
 * since the drawing may be extended.
 */

export type EntryKey = { voskCustomerId: string; drawingId: string };

const isCart = g.object({ id: g.string(), checkoutUrl: g.string() });

const isRecord = g.object({
  voskCustomerId: g.string(),
  drawingId: g.string(),
  /** Always empty, but earlier versions of the app require it. */
  sizeName: g.string(),
  /** When the entry stops counting; for a cart, the drawing's end. */
  expiresAt: g.string(),
  /** The cart of an entry that is not paid for yet, as far as the app knows. */
  cart: isCart.optional(),
  /** When the cart's checkout was last opened. */
  openedAt: g.string().optional(),
});

const isRecordList = g.array(isRecord);

export type EntryCart = Guarded<typeof isCart>;
type EnteredDrawingRecord = Guarded<typeof isRecord>;
type Records = readonly EnteredDrawingRecord[];

const { EnteredDrawings } = AsyncStorageKeys;

/** Each region has its own back-end and drawings store. */
const toKey = (region: REGION) => `${EnteredDrawings}-${region}`;
const getKey = async () => toKey((await getLocale()).region);

const isActive = ({ expiresAt }: EnteredDrawingRecord): boolean => isBefore(getServiceTime(), expiresAt);

/** Reads the storage each time, since another tab may have added an entry. */
async function read(key: string): Promise<Records> {
  const stored = parseJSON(await getStorageValue(key), isRecordList, { ignoreError: true });
  const yesterday = getServiceTime() - ONE_DAY_IN_MS;
  return (stored ?? []).filter((record) =>
    record.cart ? isBefore(yesterday, record.expiresAt) : isActive(record),
  );
}

const readRecords = () => runExclusive(EnteredDrawings, async () => read(await getKey()));

const ENTERED_ON_DEVICE = ['vosk', 'drawings', 'entered-here'];

async function changeRecords(edit: (records: Records) => Records, region?: REGION): Promise<void> {
  await runExclusive(EnteredDrawings, async () => {
    const key = region ? toKey(region) : await getKey();
    await setStorageValue(key, edit(await read(key)));
  });
  await invalidateQueries(ENTERED_ON_DEVICE);
}

const belongsTo =
  ({ drawingId, voskCustomerId }: EntryKey) =>
  (record: EntryKey) =>
    record.drawingId === drawingId && record.voskCustomerId === voskCustomerId;

const withoutRecord = (records: Records, entryKey: EntryKey) =>
  records.filter((record) => !belongsTo(entryKey)(record));

const saveRecord = (record: EnteredDrawingRecord) =>
  changeRecords((records) => [...withoutRecord(records, record), record]);

const getDateAfter = (milliseconds: number): string => toISOString(getServiceTime() + milliseconds);

/** Returns the drawings that a member has entered on this device; none without a member. */
export const getEnteredDrawings = async (voskCustomerId: string | undefined): Promise<Records> =>
  (await readRecords()).filter((record) => record.voskCustomerId === voskCustomerId && !record.cart);

const createEntry = ({ drawingId, voskCustomerId }: EntryKey): EnteredDrawingRecord => ({
  drawingId,
  voskCustomerId,
  sizeName: '',
  expiresAt: getDateAfter(ONE_DAY_IN_MS),
});

export const addEnteredDrawing = (voskCustomerId: string, drawingId: string): Promise<void> =>
  saveRecord(createEntry({ voskCustomerId, drawingId }));

export async function removeEnteredDrawing(voskCustomerId: string, drawingId: string): Promise<void> {
  const isRemoved = belongsTo({ drawingId, voskCustomerId });
  if (!(await readRecords()).some(isRemoved)) return;
  await changeRecords((records) => records.filter((record) => !isRemoved(record)));
}

/** Returns whether the member has entered a drawing, as far as the device or the back-end knows. */
export const getEnteredDrawingStatus = async (
  voskCustomerId: string | undefined,
  { drawingEntry, id }: { id: string; drawingEntry?: object | null },
): Promise<boolean> =>
  Boolean(drawingEntry) ||
  (await getEnteredDrawings(voskCustomerId)).some(({ drawingId }) => drawingId === id);

/** Returns the cart of the last checkout for an entry, unless it was paid for. */
export const getEntryCart = async (entryKey: EntryKey): Promise<EntryCart | undefined> =>
  (await readRecords()).find(belongsTo(entryKey))?.cart;

/** How long after its checkout a cart can't have expired: if the store no longer has it, it was paid for. */
const MIN_CART_LIFETIME_MS = 7 * ONE_DAY_IN_MS;

/** An entry's cart, with the region of its drawings store. */
export type UnconfirmedEntry = { cartId: string; region: REGION };

/**
 * Returns the entries that the members may have paid for without the app's knowledge, in all regions. Omits those whose
 * carts may have expired, and those of drawings that are over: the back-end lists them if they were paid for.
 */
export const getUnconfirmedEntries = (): Promise<UnconfirmedEntry[]> =>
  runExclusive(EnteredDrawings, async () => {
    const oldestSafeCheckout = getDateAfter(-MIN_CART_LIFETIME_MS);
    const entries: UnconfirmedEntry[] = [];
    for (const region of Object.values(REGION)) {
      for (const { cart, openedAt } of (await read(toKey(region))).filter(isActive)) {
        const isRecent = !(openedAt && isBefore(openedAt, oldestSafeCheckout));
        if (cart && isRecent) entries.push({ cartId: cart.id, region });
      }
    }
    return entries;
  });

export const saveEntryCart = (entryKey: EntryKey, cart: EntryCart, endAt: string | null): Promise<void> =>
  saveRecord({
    ...entryKey,
    sizeName: '',
    cart,
    openedAt: getDateAfter(0),
    // A drawing without an end date counts as open for this long.
    expiresAt: endAt ?? getDateAfter(DRAWING_VALID_TIME),
  });

type DrawingEnd = { id: string; endAt: string | null } | null | undefined;

/** Updates the stored end dates of these drawings, since staff may have changed them. */
export async function updateEndDates(drawings: readonly DrawingEnd[]): Promise<void> {
  const endDates = new Map(drawings.map((drawing) => [drawing?.id, drawing?.endAt]));
  const update = (record: EnteredDrawingRecord): EnteredDrawingRecord => ({
    ...record,
    expiresAt: (record.cart && endDates.get(record.drawingId)) ?? record.expiresAt,
  });
  const hasNewEndDate = (record: EnteredDrawingRecord) => update(record).expiresAt !== record.expiresAt;
  if ((await readRecords()).some(hasNewEndDate)) await changeRecords((records) => records.map(update));
}

/**
 * Marks an entry as paid for, even if a sign-out has removed its cart's record. Changes nothing after the drawing's
 * end: then only the back-end can decide whether the payment was in time.
 */
export const markEntryPaid = (entryKey: EntryKey): Promise<void> =>
  changeRecords((records) => {
    const existing = records.find(belongsTo(entryKey));
    return existing?.cart && !isActive(existing)
      ? records
      : [...withoutRecord(records, entryKey), createEntry(entryKey)];
  });

/** Marks a cart as paid for, unless its entry is already listed or has another one. */
export const markCartPaid = ({ cartId, region }: UnconfirmedEntry): Promise<void> =>
  changeRecords(
    (records) => records.map((record) => (record.cart?.id === cartId ? createEntry(record) : record)),
    region,
  );

/**
 * Removes the carts of unpaid entries in all regions at sign-out, since anybody with a checkout's URL can open it.
 * Keeps the given carts, which may have been paid for.
 */
export const removeUnpaidEntryCarts = (uncertainCartIds: ReadonlySet<string> = new Set()): Promise<void> =>
  runExclusive(EnteredDrawings, async () => {
    for (const key of Object.values(REGION).map(toKey)) {
      const records = await read(key);
      const remaining = records.filter(({ cart }) => !cart || uncertainCartIds.has(cart.id));
      if (remaining.length < records.length) await setStorageValue(key, remaining);
    }
  });

/** The ids of the drawings that a member has entered on this device. */
export const enteredOnDeviceQuery = defineQuery((voskCustomerId: string | undefined) => ({
  key: [...ENTERED_ON_DEVICE, voskCustomerId],
  fetch: async () => (await getEnteredDrawings(voskCustomerId)).map(({ drawingId }) => drawingId),
}));
