import type { DateInput } from '@/core/dates/dateValue';
import { isBefore } from '@/core/dates/operations';

/** Chooses the label before a drawing's end date. */
export const getDrawingType = (endDate: DateInput): 'ends' | 'ended' =>
  isBefore(new Date(), endDate) ? 'ends' : 'ended';
