/*
 * Narrows drawings to those with a product, and derives a phase from the device's clock.
 */
import type { DrawingDetails } from '@/backend/drawings/readDrawing';

/** A drawing that has something to show. */
export type ShownDrawing = DrawingDetails & { product: NonNullable<DrawingDetails['product']> };

export const isShownDrawing = (drawing: DrawingDetails | null | undefined): drawing is ShownDrawing =>
  Boolean(drawing?.product);

/** How it is entered. */
export type EntryMode = 'ONLINE' | 'IN_STORE';

export type Phase = 'upcoming' | 'started' | 'ended';

/**
 * A missing start counts as passed and a missing end as never reached. At exactly `endAt` the
 * phase is still `started`.
 */
export function getPhase({ endAt, startAt }: Pick<DrawingDetails, 'endAt' | 'startAt'>): Phase {
  const now = Date.now();
  if (startAt && new Date(startAt).getTime() > now) return 'upcoming';
  return endAt && new Date(endAt).getTime() < now ? 'ended' : 'started';
}
