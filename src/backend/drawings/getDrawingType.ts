import { type DateInput, isBefore } from '@/core/dates';

/** Chooses the label before a drawing's end date. */
export const getDrawingType = (endDate: DateInput): 'ends' | 'ended' =>
  isBefore(new Date(), endDate) ? 'ends' : 'ended';
