import type { drawingsQuery, myDrawingsQuery } from '@/backend/drawings/queries';
import { DRAWING_VALID_TIME } from '@/core/constants';
import { isBefore } from '@/core/dates';
import type { DrawingReduced } from '@/records/loyalty/records.generated';
import { infiniteDataToData } from '@/state/query/infiniteDataToData';

type Pages = ReturnType<ReturnType<typeof drawingsQuery>['read']>;
type MyPages = ReturnType<ReturnType<typeof myDrawingsQuery>['read']>;

/** The drawings of a list, as far as it was read. */
export const listDrawings = (pages: Pages) =>
  infiniteDataToData(pages, (page) => page?.drawings.edges?.map(({ node }) => node)) ?? [];

/** An entry that came to nothing is of interest for two weeks. */
const isRecent = ({ endAt }: DrawingReduced): boolean =>
  endAt !== null && isBefore(new Date(), new Date(new Date(endAt).getTime() + DRAWING_VALID_TIME));

const isPassing = (status: string) => status === 'REGISTERED' || status === 'LOST';

/** The member's entries of which the same has become. */
export const listEntries = (pages: MyPages, status: string) =>
  infiniteDataToData(pages, (page) => page?.drawingEntries.edges?.map(({ node }) => node?.drawing))?.filter(
    (drawing) => drawing.drawingEntry?.status === status && (!isPassing(status) || isRecent(drawing)),
  ) ?? [];
