import type { InfiniteData } from '@tanstack/react-query';
import { type DrawingsPage, listMyDrawings } from '@/backend/drawings/pages';
import { DRAWING_VALID_TIME } from '@/core/constants';
import { isBefore } from '@/core/dates';
import type { DrawingReduced } from '@/records/loyalty/records.generated';
import { infiniteDataToData } from '@/state/query/infiniteDataToData';

/** The drawings of a list, as far as it was read. */
export const listDrawings = (data: InfiniteData<DrawingsPage | null, unknown> | undefined) =>
  infiniteDataToData(data, (page) => page?.drawings.edges?.map(({ node }) => node)) ?? [];

/** An entry that came to nothing is of interest for two weeks. */
const isRecent = ({ endAt }: DrawingReduced): boolean =>
  endAt !== null && isBefore(new Date(), new Date(new Date(endAt).getTime() + DRAWING_VALID_TIME));

const isPassing = (status: string) => status === 'REGISTERED' || status === 'LOST';

/** The member's entries of which the same has become. */
export const listEntries = (data: Parameters<typeof listMyDrawings>[0], status: string) =>
  listMyDrawings(data).filter(
    (drawing) => drawing.drawingEntry?.status === status && (!isPassing(status) || isRecent(drawing)),
  );
