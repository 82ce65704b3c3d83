import { runExclusive } from '@framework/storage/runExclusive';
import { DRAWING_VALID_TIME, ONE_DAY_IN_MS } from '@/core/constants';
import { isBefore, toISOString } from '@/core/dates/operations';
import { getServiceTime } from '@/core/dates/serviceTime';
import { REGION } from '@/core/enums/regions';
import { type Guarded, g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { getLocale } from '@/core/locale/access';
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

export type EntryOwner = { voskCustomerId: string; drawingId: string };

const isCart = g.object({ id: g.string(), checkoutUrl: g.string() });

const isRecord = g.object({
  voskCustomerId: g.string(),
  drawingId: g.string(),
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
export type EnteredDrawingRecord = Guarded<typeof isRecord>;
type Records = readonly EnteredDrawingRecord[];

const { EnteredDrawings } = AsyncStorageKeys;

/** Each region has its own back-end and drawings store. */
const toKey = (region: REGION) => `${EnteredDrawings}-${region}`;
const getKey = async () => toKey((await getLocale()).region);

/** The records that the device could not write, by key. They count while the app runs. */
const unwritten = new Map<string, Records>();

const counts = ({ expiresAt }: EnteredDrawingRecord): boolean => isBefore(getServiceTime(), expiresAt);

/** Reads the storage each time, since another tab may have added an entry. */
async function read(key: string): Promise<Records> {
  const stored =
    unwritten.get(key) ?? parseJSON(await getStorageValue(key), isRecordList, { ignoreError: true });
  const yesterday = getServiceTime() - ONE_DAY_IN_MS;
  return (stored ?? []).filter((record) =>
    record.cart ? isBefore(yesterday, record.expiresAt) : counts(record),
  );
}

async function write(key: string, records: Records): Promise<void> {
  const text = JSON.stringify(records);
  await setStorageValue(key, text);
  if ((await getStorageValue(key)) === text) unwritten.delete(key);
  else unwritten.set(key, records);
}

const readRecords = () => runExclusive(EnteredDrawings, async () => read(await getKey()));

const ENTERED_HERE = ['vosk', 'drawings', 'entered-here'];

async function change(edit: (records: Records) => Records, region?: REGION): Promise<void> {
  await runExclusive(EnteredDrawings, async () => {
    const key = region ? toKey(region) : await getKey();
    await write(key, edit(await read(key)));
  });
  await invalidateQueries(ENTERED_HERE);
}

const isOf =
  ({ drawingId, voskCustomerId }: EntryOwner) =>
  (record: EntryOwner) =>
    record.drawingId === drawingId && record.voskCustomerId === voskCustomerId;

const without = (records: Records, owner: EntryOwner) => records.filter((record) => !isOf(owner)(record));

const keep = (record: EnteredDrawingRecord) => change((records) => [...without(records, record), record]);

const getDateIn = (milliseconds: number): string => toISOString(getServiceTime() + milliseconds);

/** Returns how long an entry counts that the back-end doesn't list, even after its drawing has ended. */
const getEntryExpiry = (): string => getDateIn(ONE_DAY_IN_MS);

/** Returns the drawings that a member has entered on this device; none without a member. */
export const getEnteredDrawings = async (voskCustomerId: string | undefined): Promise<Records> =>
  (await readRecords()).filter((record) => record.voskCustomerId === voskCustomerId && !record.cart);

export const addEnteredDrawing = (
  voskCustomerId: string,
  drawingId: string,
  sizeName: string,
): Promise<void> => keep({ voskCustomerId, drawingId, sizeName, expiresAt: getEntryExpiry() });

export async function removeEnteredDrawing(voskCustomerId: string, drawingId: string): Promise<void> {
  const isRemoved = isOf({ drawingId, voskCustomerId });
  if (!(await readRecords()).some(isRemoved)) return;
  await change((records) => records.filter((record) => !isRemoved(record)));
}

/** Returns whether the member has entered a drawing, as far as the device or the back-end knows. */
export const getEnteredDrawingStatus = async (
  voskCustomerId: string | undefined,
  { drawingEntry, id }: { id: string; drawingEntry?: object | null },
): Promise<boolean> =>
  Boolean(drawingEntry) ||
  (await getEnteredDrawings(voskCustomerId)).some(({ drawingId }) => drawingId === id);

/** Returns the cart of the last checkout for an entry, unless it was paid for. */
export const getEntryCart = async (owner: EntryOwner): Promise<EntryCart | undefined> =>
  (await readRecords()).find(isOf(owner))?.cart;

/** How long after its checkout a cart can't have expired: if the store no longer has it, it was paid for. */
const SAFE_CART_MS = 7 * ONE_DAY_IN_MS;

/** An entry's cart, with the region of its drawings store. */
export type UnpaidEntry = { cartId: string; region: REGION };

/**
 * Returns the entries that the members may have paid for without the app's knowledge, in all regions. Omits those with
 * older carts, and those of drawings that are over: the back-end lists them if they were paid for.
 */
export const getUnpaidEntries = (): Promise<UnpaidEntry[]> =>
  runExclusive(EnteredDrawings, async () => {
    const lastWeek = getDateIn(-SAFE_CART_MS);
    const entries: UnpaidEntry[] = [];
    for (const region of Object.values(REGION)) {
      for (const { cart, openedAt } of (await read(toKey(region))).filter(counts)) {
        const isSafe = !(openedAt && isBefore(openedAt, lastWeek));
        if (cart && isSafe) entries.push({ cartId: cart.id, region });
      }
    }
    return entries;
  });

export const keepEntryCart = (owner: EntryOwner, cart: EntryCart, endAt: string | null): Promise<void> =>
  keep({
    ...owner,
    sizeName: '',
    cart,
    openedAt: getDateIn(0),
    expiresAt: endAt ?? getDateIn(DRAWING_VALID_TIME),
  });

type DrawingEnd = { id: string; endAt: string | null } | null | undefined;

/** Updates the end of these drawings in their entries' carts, since staff may have changed it. */
export async function keepEnds(drawings: readonly DrawingEnd[]): Promise<void> {
  const ends = new Map(drawings.map((drawing) => [drawing?.id, drawing?.endAt]));
  const update = (record: EnteredDrawingRecord): EnteredDrawingRecord => ({
    ...record,
    expiresAt: (record.cart && ends.get(record.drawingId)) ?? record.expiresAt,
  });
  const isMoved = (record: EnteredDrawingRecord) => update(record).expiresAt !== record.expiresAt;
  if ((await readRecords()).some(isMoved)) await change((records) => records.map(update));
}

const toPaid = ({ drawingId, voskCustomerId }: EntryOwner): EnteredDrawingRecord => ({
  drawingId,
  voskCustomerId,
  sizeName: '',
  expiresAt: getEntryExpiry(),
});

/**
 * Marks the entry in the member's cart as paid for. A sign-out may have removed the cart's record meanwhile. After the
 * drawing's end it doesn't change: then only the back-end knows whether the payment was in time.
 */
export const keepPayment = (owner: EntryOwner): Promise<void> =>
  change((records) => {
    const known = records.find(isOf(owner));
    return known?.cart && !counts(known) ? records : [...without(records, owner), toPaid(owner)];
  });

/** Marks a cart as paid for, unless its entry is already listed or has another one. */
export const keepPaidCart = ({ cartId, region }: UnpaidEntry): Promise<void> =>
  change(
    (records) => records.map((record) => (record.cart?.id === cartId ? toPaid(record) : record)),
    region,
  );

/**
 * Removes the carts of unpaid entries, in all regions. Anybody with the URL of a checkout can open it, so it must not
 * outlast the member's session. Only the given carts stay: they may have been paid for.
 */
export const forgetEntryCarts = (unsure: ReadonlySet<string> = new Set()): Promise<void> =>
  runExclusive(EnteredDrawings, async () => {
    for (const key of Object.values(REGION).map(toKey)) {
      const records = await read(key);
      const left = records.filter(({ cart }) => !cart || unsure.has(cart.id));
      if (left.length < records.length) await write(key, left);
    }
  });

/** The ids of the drawings that a member has entered on this device. */
export const enteredHereQuery = defineQuery((voskCustomerId: string | undefined) => ({
  key: [...ENTERED_HERE, voskCustomerId],
  fetch: async () => (await getEnteredDrawings(voskCustomerId)).map(({ drawingId }) => drawingId),
}));
