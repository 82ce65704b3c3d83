import type { InfiniteData } from '@tanstack/react-query';
import { type DrawingsPage, listMyDrawings } from '@/backend/drawings/pages';
import { DRAWING_VALID_TIME } from '@/core/constants';
import { getServiceTime } from '@/core/dates/serviceTime';
import { DRAWING_ENTRY_STATUS } from '@/core/enums/drawings';
import type { DrawingReduced } from '@/records/loyalty/records.generated';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';

/** Returns the drawings on all loaded pages of a list. */
export const getLoadedDrawings = (data: InfiniteData<DrawingsPage | null, unknown> | undefined) =>
  infiniteDataToData(data, (page) => getNodes(page?.drawings)) ?? [];

/** Returns a function that checks whether a drawing is open, or ended less than this time ago. */
export const isOpenOrEndedWithin =
  (durationMs: number) =>
  ({ endAt }: DrawingReduced): boolean =>
    endAt === null || getServiceTime() < new Date(endAt).getTime() + durationMs;

/** Entries that were not won are listed for two weeks after the drawing has ended. */
const isOver = (drawing: DrawingReduced): boolean =>
  (drawing.drawingEntry?.status === 'REGISTERED' || drawing.drawingEntry?.status === 'LOST') &&
  !isOpenOrEndedWithin(DRAWING_VALID_TIME)(drawing);

const statuses: readonly DRAWING_ENTRY_STATUS[] = Object.values(DRAWING_ENTRY_STATUS);

/** Returns the status of an entry. A missing or unknown status counts as entered. */
const getStatus = ({ drawingEntry }: DrawingReduced): DRAWING_ENTRY_STATUS =>
  statuses.find((status) => status === drawingEntry?.status) ?? DRAWING_ENTRY_STATUS.registered;

type MyPages = Parameters<typeof listMyDrawings>[0];

/** Returns the member's entries with the given status. */
export const getEntriesByStatus = (data: MyPages, status: DRAWING_ENTRY_STATUS) =>
  listMyDrawings(data).filter((drawing) => getStatus(drawing) === status && !isOver(drawing));

/** Returns the number of listed entries of any status. */
export const countEntries = (data: MyPages): number =>
  listMyDrawings(data).filter((drawing) => !isOver(drawing)).length;
