import { type DateInput, isBefore } from '@/core/dates';

/** Which label stands before a drawing's end. */
export const getDrawingType = (endDate: DateInput): 'ends' | 'ended' =>
  isBefore(new Date(), endDate) ? 'ends' : 'ended';
