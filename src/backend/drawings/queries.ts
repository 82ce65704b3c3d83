import { requestVosk } from '@/backend/client/requestVosk';
import { getVoskCustomerId } from '@/backend/client/secureItems';
import { PROPAGATION_DELAY_MS } from '@/backend/sendVoskMutation';
import { ONE_MINUTE_IN_MS, ONE_SECOND_IN_MS } from '@/core/constants';
import { subtractWeeks, toISOString } from '@/core/dates/operations';
import { requestWithServiceTime } from '@/core/dates/serviceTime';
import { DRAWING_AVAILABILITY } from '@/core/enums/drawings';
import { logError } from '@/core/logging/console';
import { queryClient } from '@/core/query/queryClient';
import { definePagedQuery } from '@/state/query/definePagedQuery';
import { defineQuery } from '@/state/query/defineQuery';
import { getNextCursor } from '@/state/query/getNextCursor';
import { delayedInvalidateQueries, invalidateQueries } from '@/state/query/invalidateQueries';
import { MissingDataError } from '@/state/query/queryResponse';
import * as documents from './drawings.documents';
import { getEnteredDrawings, removeEnteredDrawing, updateEndDates } from './enteredDrawings';
import { type DrawingsPage, listMyDrawings, type MyDrawingsPage } from './pages';
import { cleanDrawing, type DrawingDetails, requestDrawing } from './requestDrawing';
import { createPriceMapper } from './storePrices';
import { recordUnnoticedPayments } from './unnoticedPayments';

/** Drawings start, end and are won at any minute, and members come back to see it. */
const STALE_AFTER_MS = ONE_MINUTE_IN_MS;

type PreviousQuery = { queryHash: string };

/**
 * Keeps a list visible while a longer one loads. A list that is no longer cached was removed at sign-out, and must not
 * be shown to the next customer.
 */
const keepCachedData = <T>(data: T | undefined, previous: PreviousQuery | undefined): T | undefined =>
  previous && queryClient.getQueryCache().get(previous.queryHash) === previous ? data : undefined;

type Options = { drawingType: DRAWING_AVAILABILITY; pageSize?: number };

type DrawingWithEntry = { id: string; drawingEntry: { status: string | null } | null; endAt: string | null };
type MaybeDrawing = DrawingWithEntry | null | undefined;

const getStatus = (drawing: MaybeDrawing) => drawing?.drawingEntry?.status;

/** Updates the end dates of these drawings, and records payments that the app has missed. */
async function recordPayments(drawings: readonly MaybeDrawing[]): Promise<void> {
  await updateEndDates(drawings);
  await recordUnnoticedPayments();
}

/**
 * Removes the device's record of an entry once the back-end returns it with its drawing. An entry in a list is not
 * enough: the drawing's page would show no entry until it is refetched.
 */
async function removeObsoleteRecord(drawing: MaybeDrawing): Promise<void> {
  const customerId = await getVoskCustomerId();
  if (customerId && drawing?.drawingEntry) await removeEnteredDrawing(customerId, drawing.id);
  await recordPayments([drawing]);
}

/** Refetches a drawing when a list has a newer status of its entry. */
function refetchChangedDrawings(drawings: readonly MaybeDrawing[]): void {
  recordPayments(drawings).catch(logError);
  for (const drawing of drawings) {
    const query = drawing?.drawingEntry && drawingQuery(drawing.id);
    if (query?.read() && getStatus(query.read()) !== getStatus(drawing)) void query.invalidate();
  }
}

/** Returns the dates between which the drawings of a list start and end. Closed drawings are listed for two weeks. */
function getDateBounds(drawingType: DRAWING_AVAILABILITY, time: number) {
  const now = toISOString(time);
  if (drawingType === DRAWING_AVAILABILITY.UPCOMING) return { minStartAt: now };
  if (drawingType === DRAWING_AVAILABILITY.CLOSED) {
    return { maxEndAt: now, minEndAt: toISOString(subtractWeeks(time, 2)) };
  }
  return { maxStartAt: now, minEndAt: now };
}

/** The drawings that are open, will open, or have ended lately. */
export const drawingsQuery = definePagedQuery(({ drawingType, pageSize = 10 }: Options) => ({
  key: ['vosk', 'drawings', drawingType],
  async fetch(after?: string): Promise<DrawingsPage> {
    const response = await requestWithServiceTime((time) =>
      requestVosk(
        documents.createDrawingsQuery(getDateBounds(drawingType, time)),
        { first: pageSize, after },
        { updateLocation: true },
      ),
    );
    const list = response?.drawings;
    if (!list?.edges) throw new MissingDataError();
    const drawings = list.edges.map(({ node }) => node);
    refetchChangedDrawings(drawings);
    const setPrice = await createPriceMapper(drawings);
    const edges = list.edges.map(({ cursor, node }) => ({
      cursor,
      node: node && setPrice(cleanDrawing(node)),
    }));
    return { drawings: { ...list, edges } };
  },
  getNext: (last) => getNextCursor(last?.drawings),
  pageSize,
  placeholderData: keepCachedData,
  staleTime: STALE_AFTER_MS,
}));

/** Loads the drawings that the customer has entered on this device, and that the back-end may not list yet. */
async function fetchUnlistedDrawings() {
  const entered = await getEnteredDrawings(await getVoskCustomerId());
  return Promise.all(entered.map(({ drawingId }) => drawingQuery(drawingId).fetch().catch(logError)));
}

/** When the customer's list of entries was last requested, by `performance.now()`. */
let listRequestedAt = 0;
/** After an entry, the list and the drawing are requested within this time of each other. */
const BATCH_MS = ONE_SECOND_IN_MS;

/** Returns whether the list is being fetched together with a drawing, and so will have the same status. */
const isListLoading = (drawingRequestedAt: number): boolean =>
  listRequestedAt > drawingRequestedAt - BATCH_MS &&
  queryClient.isFetching({ queryKey: myDrawingsQuery().queryKey }) > 0;

/** The drawings that the customer has entered, the latest first. */
export const myDrawingsQuery = definePagedQuery((pageSize: number = 100) => ({
  key: ['vosk', 'drawings', 'my-drawings'],
  async fetch(after?: string): Promise<MyDrawingsPage> {
    if (!after) listRequestedAt = performance.now();
    const [response, enteredOnDevice] = await Promise.all([
      requestVosk(documents.drawingEntriesQuery, { first: pageSize, after }),
      after ? [] : fetchUnlistedDrawings(),
    ]);
    const list = response?.drawingEntries;
    if (!list?.edges) throw new MissingDataError();
    const drawings = list.edges.map(({ node }) => node?.drawing);
    refetchChangedDrawings(drawings);
    const setPrice = await createPriceMapper(drawings);
    const entries = list.edges.map(({ cursor, node }) => ({
      cursor,
      node: node && { ...node, drawing: node.drawing && setPrice(cleanDrawing(node.drawing), node.variant) },
    }));
    const listed = new Set(drawings.map((drawing) => drawing?.id));
    const unlisted = enteredOnDevice.flatMap((drawing) =>
      drawing && !listed.has(drawing.id)
        ? { cursor: '', node: { id: '', drawing: setPrice(drawing, null), variant: null } }
        : [],
    );
    return { drawingEntries: { ...list, edges: [...unlisted, ...entries] } };
  },
  getNext: (last) => getNextCursor(last?.drawingEntries),
  pageSize,
  placeholderData: keepCachedData,
}));

/** Keeps a response cached until the app is closed. */
const NEVER_COLLECTED = { gcTime: Number.POSITIVE_INFINITY };

/** Returns a drawing from the customer's cached list of entries. */
const readFromList = (drawingId: string) =>
  listMyDrawings(myDrawingsQuery().read()).find(({ id }) => id === drawingId);

/** A drawing with all details. `request` replaces the function that loads it. */
export const drawingQuery = defineQuery(
  (drawingId?: string, request: typeof requestDrawing = requestDrawing) => ({
    key: ['vosk', 'drawings', drawingId],
    async fetch(): Promise<DrawingDetails | undefined> {
      if (!drawingId) return undefined;
      const cached = drawingQuery(drawingId).read();
      const requestedAt = performance.now();
      const drawing = await request(drawingId);
      removeObsoleteRecord(drawing).catch(logError);
      const status = getStatus(drawing);
      // The code for picking up a win is shown at a counter, where there may be no reception.
      if (status === 'WON') queryClient.setQueryDefaults(drawingQuery(drawingId).queryKey, NEVER_COLLECTED);
      // Only for a new status: the back-end may keep returning two different ones.
      const isNewStatus = status !== getStatus(cached) && status !== getStatus(readFromList(drawingId));
      if (isNewStatus && !isListLoading(requestedAt)) {
        void myDrawingsQuery().invalidate();
      }
      return drawing;
    },
    staleTime: STALE_AFTER_MS,
  }),
);

/** Refetches everything that may show an entry. */
export async function refetchDrawings(drawingId: string): Promise<void> {
  await Promise.all([
    invalidateQueries(...['live', 'my-drawings', drawingId].map((name) => ['vosk', 'drawings', name])),
    // The device stores new entries for the lists of drawings, but not for the points history.
    delayedInvalidateQueries(PROPAGATION_DELAY_MS, ['vosk', 'activities']),
  ]);
}
